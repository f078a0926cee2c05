/*
 * Shows the tax number together with the state of its check, which CpfCheckController holds: an
 * error, a spinner, a confirmation and the holder's data. Typing just stores and validates the
 * number; no handler here calls the check itself. What the controller reports is laid over the
 * field's own state, and only while there is something to report.
 */
import { View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { Spinner } from "@/ui_kit/states/Spinner";
import { AppText } from "@/ui_kit/text/AppText";
import { CpfCheckController } from "../../checks/CpfCheckController";
import { onlyDigits } from "../../checks/onlyDigits";
import type { FieldViewProps } from "../fields/FieldViewProps";
import { FormTextField } from "../fields/FormTextField";
import { CpfHolder } from "./CpfHolder";

/** Brazil's tax number, and whom it belongs to. */
export function RegistrationCpf(props: FieldViewProps) {
  const { field } = props;
  // Locks the field while the check runs. At other times the prop is left out, so that the field's
  // own isEnabled applies.
  const isChecking = useController(CpfCheckController, (check) => check.isChecking);
  const isAccepted = useController(CpfCheckController, (check) => check.isAccepted);
  // Passed on only if it's defined: FormTextField applies extra props last, so an undefined text
  // would replace the error from the field's own validation.
  const errorText = useController(CpfCheckController, (check) => check.errorText);
  const holder = useController(CpfCheckController, (check) => check.holder);
  // The limit of 14 characters leaves room for a pasted number with dots and dash. The formatter
  // reduces it to at most 11 digits: 123.456.789-09 becomes 12345678909.
  return (
    <View>
      <FormTextField
        {...props}
        {...(errorText !== undefined && { errorText, isValid: false })}
        {...(isChecking && { isEnabled: false })}
        inputMode="numeric"
        formatters={[onlyDigits(11)]}
        maxLength={"123.456.789-09".length}
        suffix={
          isChecking && (
            <View style={{ width: 40, alignItems: "center" }}>
              <Spinner size={16} />
            </View>
          )
        }
        onPressIn={() => logAnalyticsEvent("signup_cpf_form_input")}
        onChanged={(text) => {
          field.setValue(text);
          field.validate();
        }}
      />
      {isAccepted && (
        <AppText size="small" color="successText" style={{ paddingTop: 4, paddingHorizontal: 8 }}>
          {translate("REGISTRATION.CPF.VALID_NUMBER")}
        </AppText>
      )}
      {holder && <CpfHolder holder={holder} />}
    </View>
  );
}
