import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { useOpenMainDrawer } from "../main_navigation/useOpenMainDrawer";
import { PlayerAvatar } from "./PlayerAvatar";

/** Opens the menu. Players see themselves on it. */
export function MainAppBarDrawerButton() {
  const openMainDrawer = useOpenMainDrawer();
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  return (
    <CustomTapArea
      label={translate("APP_BAR.MENU")}
      onTap={openMainDrawer}
      testID="MainAppBarDrawerButton"
      style={styles.button}
    >
      {isLoggedIn ? <PlayerAvatar size={34} /> : <AppIcon name="menu" />}
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  button: { width: 64, height: 56, alignItems: "center", justifyContent: "center" },
});
