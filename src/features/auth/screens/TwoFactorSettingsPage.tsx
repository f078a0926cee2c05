/*
 * Presents one switch whose meaning depends on the state of `TwoFactorController`. While a secret
 * is being set up, the setup panel and its footer appear; while the player is switching off, a
 * password field and another footer take their place. The switch itself only runs the action that
 * `switchView` offers at that moment. Confirming passes the password to `disable`, and cancelling
 * sets the step back. The password and the empty-field error are local and end with the
 * switching-off view.
 */
import { useEffect, useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { SwitchRow } from "@/ui_kit/rows/SwitchRow";
import { AppText } from "@/ui_kit/text/AppText";
import { TwoFactorController } from "../codes/TwoFactorController";
import { ProtectionPage } from "../components/ProtectionPage";
import { TwoFactorSetupFooter, TwoFactorSetupPanel } from "../components/TwoFactorSetupPanel";
import { TwoFactorVideo } from "../components/TwoFactorVideo";
import { UserSessionController } from "../UserSessionController";

const textOf = (name: string) => translate(`USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION.${name}`);

/** Switches the second factor on and off: a code from an authenticator app at each login. */
export function TwoFactorSettingsPage() {
  const twoFactor = useController(TwoFactorController);
  const isOn = useController(TwoFactorController, ({ switchView }) => switchView.value);
  const isEnabled = useController(TwoFactorController, ({ switchView }) => switchView.enabled);
  // Only the presence of a secret state counts here; its content is left to the setup panel.
  const isSettingUp = useController(TwoFactorController, ({ key }) => Boolean(key.secretState));
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  // On but not enabled is the state in which the password is asked for. On and enabled is the
  // resting state, and a switch that is off never leads here.
  const isSwitchingOff = isOn && !isEnabled;
  const [password, setPassword] = useState("");
  // Turns true at the first attempt to confirm, so an untouched field shows no error. It stays
  // true while the player types: emptying the field again brings the error back.
  const [isJudged, setJudged] = useState(false);
  // Clears the password as soon as it's no longer needed.
  if (!isSwitchingOff && password) setPassword("");
  // Setting state while rendering makes React render again at once. The check of `isJudged` ends
  // that after one pass; without it the page would render forever.
  if (!isSwitchingOff && isJudged) setJudged(false);
  // The controller outlives the page, so a half-finished switch has to be left explicitly on
  // unmount.
  useEffect(() => () => twoFactor.leaveSwitch(), [twoFactor]);

  // Serves the footer's button and the keyboard's submit. The button is disabled for an empty
  // password but the keyboard isn't, so the attempt is marked first, which shows the error, and
  // nothing is sent.
  const switchOff = () => {
    Keyboard.dismiss();
    setJudged(true);
    if (password) twoFactor.disable(password);
  };
  // Moving the step changes `switchView`, which ends `isSwitchingOff`; the checks above then drop
  // the password. Nothing has to be cleared here.
  const keepOn = () => {
    Keyboard.dismiss();
    twoFactor.setStep("onEnabled");
  };
  // Is `false` when no setup is running, which React renders as nothing.
  const setUpFooter = isSettingUp && <TwoFactorSetupFooter />;
  return (
    <ProtectionPage
      title={textOf("TITLE")}
      text={textOf("DESCRIPTION")}
      actions={
        isSwitchingOff ? (
          <SwitchOffFooter canConfirm={password !== ""} onConfirm={switchOff} onCancel={keepOn} />
        ) : (
          setUpFooter
        )
      }
    >
      <HairlineDivider />
      <SwitchRow
        icon="shield"
        title={textOf("ACTION_ENABLE")}
        text={isSettingUp ? textOf("FIRST_CODE") : undefined}
        isOn={isOn}
        isEnabled={isEnabled && isKnown}
        onChanged={() => twoFactor.switchView.action?.()}
      />
      {isSwitchingOff && (
        <View style={styles.password}>
          <AppText color="textSecondary" style={styles.words}>
            {textOf("DESCRIPTION_ENTER_PASSWORD")}
          </AppText>
          <CustomTextField
            isPassword
            label={textOf("LABEL_ENTER_PASSWORD")}
            hint={textOf("HINT_ENTER_PASSWORD")}
            value={password}
            onChanged={setPassword}
            onSubmitted={switchOff}
            isValid={!isJudged || password !== ""}
            errorText={textOf("ERROR_EMPTY_PASSWORD")}
            maxLength={50}
            autoComplete="current-password"
            returnKeyType="done"
          />
        </View>
      )}
      {isSettingUp && !isSwitchingOff && <TwoFactorSetupPanel />}
      <TwoFactorVideo />
    </ProtectionPage>
  );
}

interface FooterProps {
  readonly canConfirm: boolean;
  readonly onConfirm: () => void;
  readonly onCancel: () => void;
}

/**
 * Selects the loading state itself, so the page doesn't need to pass it on. Cancel stays available
 * while a request is running; only Confirm shows the loading.
 */
function SwitchOffFooter({ canConfirm, onConfirm, onCancel }: FooterProps) {
  const isLoading = useController(TwoFactorController, ({ formState }) => formState === "loading");
  return (
    <PageFooter>
      <CustomButton style="grey" text={textOf("ACTION_CANCEL")} onTap={onCancel} />
      <CustomButton
        style="secondary"
        text={textOf("ACTION_CONFIRM")}
        isEnabled={canConfirm}
        isLoading={isLoading}
        onTap={onConfirm}
      />
    </PageFooter>
  );
}

const styles = StyleSheet.create({
  password: { gap: 16, paddingHorizontal: 8, paddingTop: 16 },
  words: { paddingHorizontal: 8 },
});
