/*
 * Shows a form over `TwoFactorController`, which holds the code, the trust period and the trust
 * flag. Each input writes through a setter and reads its value back, so the page has no state of
 * its own. The button and the keyboard's submit share `confirm`, which calls `applyCode` without
 * arguments because the controller has the values already. The page's argument serves only to find
 * the secret for the authenticator links.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { useController } from "@/core/state/useController";
import { FormPage } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomCheckBox } from "@/ui_kit/choices/CustomCheckBox";
import { SegmentedControl } from "@/ui_kit/choices/SegmentedControl";
import { FieldLabel } from "@/ui_kit/fields/FieldLabel";
import { AppText } from "@/ui_kit/text/AppText";
import { readAuthenticatorSecret } from "../codes/readAuthenticatorSecret";
import { codeLength, TwoFactorController, trustPeriods } from "../codes/TwoFactorController";
import { OneTimeCodeInput } from "../components/OneTimeCodeInput";
import { PromptLine } from "../components/PromptLine";
import { TextLink } from "../components/TextLink";
import { TwoFactorAuthenticatorLinks } from "../components/TwoFactorAuthenticatorLinks";

/**
 * Keys may be built from values: a period of 7 days reads the text `TIME_PERIOD_7`.
 */
const textOf = (name: string) => translate(`USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION.${name}`);

/** The second step of a login: the code from the player's authenticator app. */
export function TwoFactorCodePage({ arguments: place, close }: PageProps<"TwoFactorCodePage">) {
  // Used for calls only. What the page displays comes from the selectors below, which follow the
  // controller's changes.
  const twoFactor = useController(TwoFactorController);
  const code = useController(TwoFactorController, ({ code }) => code);
  const trustPeriod = useController(TwoFactorController, ({ trustPeriod }) => trustPeriod);
  const isTrusted = useController(TwoFactorController, ({ trustThisDevice }) => trustThisDevice);
  const isLoading = useController(TwoFactorController, ({ formState }) => formState === "loading");
  // Leaves nothing for the next player.
  useEffect(() => () => twoFactor.resetCodeForm(), [twoFactor]);

  // An empty string means that there is no secret to show, and the links are left out; the code
  // can still be entered.
  const secret = readAuthenticatorSecret(place.qrCodeOrigin);
  // Compares with the code as the controller stored it, not as it was typed. With a length of 6,
  // "12 34 5" is five digits and still incomplete.
  const isComplete = code.length === codeLength;
  // The keyboard's submit doesn't pass through the button, so its disabled and loading states
  // can't stop it. The same conditions are checked here to keep an incomplete code or a second
  // request from going out.
  const confirm = () => {
    if (isComplete && !isLoading) twoFactor.applyCode();
  };
  return (
    <FormPage title={textOf("TITLE")}>
      <View style={styles.texts}>
        <AppText>{textOf("SUB_TITLE")}</AppText>
        {secret !== "" && <TwoFactorAuthenticatorLinks secret={secret} />}
      </View>
      <FieldLabel text={textOf("LABEL_TIME_PERIOD")} />
      <SegmentedControl
        segments={trustPeriods.map((days) => ({
          value: days,
          label: textOf(`TIME_PERIOD_${days}`),
        }))}
        selected={trustPeriod}
        onChanged={(days) => twoFactor.setTrustPeriod(days)}
      />
      <View style={styles.trust}>
        <CustomCheckBox
          isSelected={isTrusted}
          onChanged={(next) => twoFactor.setTrustDevice(next)}
          label={textOf("LABEL_TRUST_THIS_DEVICE")}
        />
      </View>
      <FieldLabel text={textOf("LABEL_ENTER_VERIFICATION_CODE")} />
      <OneTimeCodeInput
        name={textOf("LABEL_ENTER_VERIFICATION_CODE")}
        length={codeLength}
        value={code}
        onChanged={(next) => twoFactor.setCode(next)}
        onSubmitted={confirm}
      />
      <View style={styles.confirm}>
        <CustomButton
          style="secondary"
          text={textOf("ACTION_CONFIRM")}
          isEnabled={isComplete}
          isLoading={isLoading}
          onTap={confirm}
        />
      </View>
      <PromptLine text={textOf("NEED_HELP_TEXT")} style={styles.help}>
        <TextLink
          text={textOf("OPEN_SUPPORT_TEXT")}
          weight={600}
          onTap={() => {
            // Closes without a result before help opens, so the player doesn't come back from help
            // to this step. The form is reset when the page unmounts.
            close();
            openHelpPage();
          }}
        />
      </PromptLine>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 8, marginHorizontal: 8, marginBottom: 20 },
  trust: { marginHorizontal: 8, marginTop: 16, marginBottom: 20 },
  confirm: { marginTop: 20 },
  help: { marginTop: 8 },
});
