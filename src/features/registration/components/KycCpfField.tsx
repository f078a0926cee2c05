/*
 * Shows the tax number held by the KYC controller and passes edits back to it, so the field keeps
 * no copy of its own. The status of the check decides the rest: "refused" marks the field as
 * invalid, "checking" puts the button in its loading state, and "verified" turns the button from
 * checking the number into clearing it.
 */
import { StyleSheet, View } from "react-native";
import { createInputMask } from "@/core/forms/createInputMask";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import type { KycProcessController } from "../kyc/KycProcessController";

interface Props {
  readonly kyc: KycProcessController;
}

const pattern = "###.###.###-##";
/**
 * Built once, as it depends on nothing but the pattern. Each # takes one digit, which leaves room
 * for 11.
 */
const mask = createInputMask(pattern, { "#": /[0-9]/ })!;

/** The tax number, with the button that has it checked. */
export function KycCpfField({ kyc }: Props) {
  const cpf = useNotifier(kyc, ({ cpf }) => cpf);
  const status = useNotifier(kyc, ({ cpfStatus }) => cpfStatus);
  // Clearing sets an empty number, which hides the button as well, since it's only there beside
  // some text.
  const isVerified = status === "verified";
  return (
    <CustomTextField
      label={translate("KYC_PROCESS.PAGE.FORM.CPF.TITLE")}
      hint={pattern}
      value={mask(cpf)}
      onChanged={(text) => kyc.setCpf(mask(text))}
      inputMode="numeric"
      isValid={status !== "refused"}
      errorText={translate("KYC_PROCESS.PAGE.FORM.CPF.ERROR")}
      suffix={
        cpf !== "" && (
          <View style={styles.button}>
            <SmallButton
              text={translate(`KYC_PROCESS.PAGE.CPF.${isVerified ? "CLEAR" : "CHECK"}`)}
              isLoading={status === "checking"}
              onTap={() => (isVerified ? kyc.setCpf("") : kyc.checkCpf())}
            />
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({ button: { marginEnd: 3 } });
