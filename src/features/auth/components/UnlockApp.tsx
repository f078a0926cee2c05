import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNoWayBack } from "@/core/navigation/useNoWayBack";
import { watchAppVisibility } from "@/core/platform/watchAppVisibility";
import { useController } from "@/core/state/useController";
import { Spinner } from "@/ui_kit/Spinner";
import { PasscodeController } from "../passcode/PasscodeController";
import { UserSessionController } from "../UserSessionController";
import { askAfterForgottenPasscode, askToLogOut } from "./askToLogOut";
import { PasscodeInputView } from "./PasscodeInputView";

interface Props {
  readonly onUnlocked: () => void;
}

/** Lets nobody past who doesn't know the passcode, or isn't recognised by the phone. */
export function UnlockApp({ onUnlocked }: Props) {
  const passcode = useController(PasscodeController);
  const isLocked = useController(PasscodeController, ({ isLocked }) => isLocked);
  const hasBiometrics = useController(
    PasscodeController,
    ({ isBiometricSetup }) => isBiometricSetup,
  );
  const isLoggingOut = useController(UserSessionController, ({ isLoggingOut }) => isLoggingOut);
  useNoWayBack();

  const leave = useEffectEvent(onUnlocked);
  useEffect(() => {
    if (!isLocked) leave();
  }, [isLocked]);

  // The app is locked while nobody sees it. The phone can ask only once the player is back.
  useEffect(
    () => watchAppVisibility((isVisible) => isVisible && passcode.unlockByBiometrics()),
    [passcode],
  );

  if (isLoggingOut) {
    return (
      <View style={styles.leaving}>
        <Spinner />
      </View>
    );
  }
  return (
    <PasscodeInputView
      title={translate("SETTINGS.SECURITY.SETUP_PASSCODE_PAGE.ENTER_PASSCODE")}
      testID="PasscodePage_Passcode_Text_ENTER_PASSCODE"
      onComplete={(entry) => passcode.enterPasscode(entry)}
      onBiometrics={hasBiometrics ? () => passcode.unlockByBiometrics() : undefined}
      onCancel={() => askToLogOut(passcode)}
      onForgot={() => askAfterForgottenPasscode(passcode)}
    />
  );
}

const styles = StyleSheet.create({
  leaving: { flex: 1, alignItems: "center", justifyContent: "center" },
});
