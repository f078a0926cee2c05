import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { watchAppVisibility } from "@/core/platform/watchAppVisibility";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useController } from "@/core/state/useController";
import { BrandLogo } from "@/ui_kit/pictures/BrandLogo";
import { Spinner } from "@/ui_kit/states/Spinner";
import { PasscodeController } from "../passcode/PasscodeController";
import { askAfterForgottenPasscode, askToLogOut, lockAlerts } from "./askToLogOut";
import { PasscodeInputView } from "./PasscodeInputView";

/** The lock can't be closed without unlocking. */
const stay = () => undefined;

/**
 * The lock screen: asks for the passcode or biometrics. It renders before there's a connection or a
 * session, so it uses the passcode's controller only.
 */
export function UnlockApp() {
  const passcode = useController(PasscodeController);
  const hasBiometrics = useController(
    PasscodeController,
    ({ isBiometricSetup }) => isBiometricSetup,
  );
  const haveChanged = useController(
    PasscodeController,
    ({ haveBiometricsChanged }) => haveBiometricsChanged,
  );
  const isLeaving = useController(PasscodeController, ({ isLeaving }) => isLeaving);

  useEffect(() => watchBackButton(stay), []);
  // The app locks while it's in the background. The phone can only ask for biometrics once it's visible.
  useEffect(
    () => watchAppVisibility((isVisible) => isVisible && passcode.unlockByBiometrics()),
    [passcode],
  );

  if (isLeaving) {
    return (
      <View style={styles.leaving}>
        <Spinner />
      </View>
    );
  }
  return (
    <>
      <View style={styles.logo}>
        <BrandLogo size={31} />
      </View>
      <PasscodeInputView
        title={translate("SETTINGS.SECURITY.SETUP_PASSCODE_PAGE.ENTER_PASSCODE")}
        note={haveChanged ? translate("SECURITY.PASSCODE_PAGE.BIOMETRICS_CHANGED") : undefined}
        testID="PasscodePage_Passcode_Text_ENTER_PASSCODE"
        onComplete={(entry) => passcode.enterPasscode(entry)}
        onBiometrics={hasBiometrics ? () => passcode.unlockByBiometrics() : undefined}
        onCancel={() => askToLogOut(passcode, lockAlerts)}
        onForgot={() => askAfterForgottenPasscode(passcode, lockAlerts)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  logo: { alignItems: "center", marginTop: 24 },
  leaving: { flex: 1, alignItems: "center", justifyContent: "center" },
});
