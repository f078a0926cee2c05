/*
 * Draws a text button that logs the player out through the passcode controller. The session
 * controller is only read here: while it reports a logout under way, the button shows that it's
 * loading and is disabled.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PasscodeController } from "@/features/auth/passcode/PasscodeController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";

/** For app bars without a back button: players who can't go on can log out. */
export function LogOutButton() {
  const passcode = useController(PasscodeController);
  // The flag belongs to the session, so the button also reacts to a logout that was started
  // elsewhere.
  const isLeaving = useController(UserSessionController, ({ isLoggingOut }) => isLoggingOut);
  return (
    <CustomTapArea
      isLoading={isLeaving}
      isEnabled={!isLeaving}
      onTap={() => passcode.logOut()}
      style={styles.button}
    >
      <AppText size="title" weight={600} color="accentLink">
        {translate("LEFT_DRAWER.SIGN_OUT_BUTTON")}
      </AppText>
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  button: { height: 44, justifyContent: "center", paddingHorizontal: 16 },
});
