/*
 * Shows the set-up steps with a code field, and separately a footer with the button that verifies
 * the code. The two components pass nothing to each other: the panel writes the typed code to
 * `TwoFactorController`, and the footer reads it there to enable its button. Both can submit, the
 * panel from the keyboard and the footer by a tap, and both end in `applyCode`.
 */
import { Keyboard, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { FieldLabel } from "@/ui_kit/fields/FieldLabel";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppText } from "@/ui_kit/text/AppText";
import { codeLength, TwoFactorController } from "../codes/TwoFactorController";
import { OneTimeCodeInput } from "./OneTimeCodeInput";
import { TwoFactorAuthenticatorLinks } from "./TwoFactorAuthenticatorLinks";

const textOf = (name: string) => translate(`USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION.${name}`);

/**
 * Guides the player through the set-up of an authenticator app: first the key, then a code.
 * `TwoFactorSetupFooter` sends the code.
 */
export function TwoFactorSetupPanel() {
  const twoFactor = useController(TwoFactorController);
  const secret = useController(TwoFactorController, ({ key }) => key.secret);
  // Covers only the loading of the key. The check of the code has its own state, `formState`,
  // which the footer shows on its button.
  const isLoading = useController(TwoFactorController, ({ key }) => key.secretState === "loading");
  const code = useController(TwoFactorController, (it) => it.code);
  return (
    <View style={styles.panel}>
      <View style={styles.steps}>
        <AppText size="title" weight={600} role="heading">
          {textOf("SETUP_TITLE")}
        </AppText>
        <TwoFactorAuthenticatorLinks
          secret={secret}
          isLoading={isLoading}
          onRefresh={() => twoFactor.enable()}
        />
      </View>
      <View>
        <FieldLabel text={textOf("LABEL_ENTER_CODE")} />
        <OneTimeCodeInput
          name={textOf("LABEL_ENTER_CODE")}
          length={codeLength}
          value={code}
          onChanged={(next) => twoFactor.setCode(next)}
          onSubmitted={() => twoFactor.applyCode()}
          // The keyboard would cover the instructions.
          autoFocus={false}
        />
      </View>
    </View>
  );
}

/**
 * Has to use the same controller as the panel, or its button would never learn of the typed code.
 */
export function TwoFactorSetupFooter() {
  const twoFactor = useController(TwoFactorController);
  // `codeLength` also sets the length of the panel's input, so the button becomes available just
  // when the last place is filled.
  const isComplete = useController(TwoFactorController, ({ code }) => code.length === codeLength);
  const isLoading = useController(TwoFactorController, ({ formState }) => formState === "loading");
  const verify = () => {
    // The button sits outside the field, so a tap on it doesn't submit the field. The keyboard is
    // closed here so that it doesn't cover the outcome.
    Keyboard.dismiss();
    twoFactor.applyCode();
  };
  return (
    <PageFooter>
      <CustomButton
        style="secondary"
        text={textOf("ACTION_VERIFY")}
        isEnabled={isComplete}
        isLoading={isLoading}
        onTap={verify}
      />
    </PageFooter>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 16, paddingHorizontal: 8, paddingTop: 16 },
  steps: { gap: 12, paddingHorizontal: 8 },
});
