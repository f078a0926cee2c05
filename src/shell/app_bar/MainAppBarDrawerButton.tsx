import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { WhatsNewController } from "@/features/notices/WhatsNewController";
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
      {isLoggedIn ? (
        <View>
          <PlayerAvatar size={34} />
          {siteConfig().cms.whatsNewNotifications && <NewsDot />}
        </View>
      ) : (
        <AppIcon name="menu" />
      )}
    </CustomTapArea>
  );
}

/** Something in the menu waits to be read. */
function NewsDot() {
  const hasNews = useController(WhatsNewController, ({ items }) => items.length > 0);
  const { accent: backgroundColor, pageBackground: borderColor } = useAppTheme();
  return hasNews && <View style={[styles.dot, { backgroundColor, borderColor }]} />;
}

const styles = StyleSheet.create({
  button: { width: 64, height: 56, alignItems: "center", justifyContent: "center" },
  dot: {
    position: "absolute",
    top: 0,
    end: 0,
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 2,
  },
});
