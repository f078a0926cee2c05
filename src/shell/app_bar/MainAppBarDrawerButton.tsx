/*
 * Draws the button that opens the main drawer: a menu icon for guests, the avatar for players,
 * with a dot when there is news. A player's tap also reloads bonuses and messages. The dot listens
 * to the same two controllers, so it follows what the reload brings.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { MessagesController } from "@/features/account/messages/MessagesController";
import { UserAvatar } from "@/features/account/user_page/components/UserAvatar";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { WhatsNewController } from "@/features/notices/WhatsNewController";
import { OnboardingTarget } from "@/features/onboarding/components/OnboardingTarget";
import { BonusesController } from "@/features/rewards/BonusesController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { useOpenMainDrawer } from "../main_navigation/useOpenMainDrawer";

/** Opens the menu. Shows players their avatar. */
export function MainAppBarDrawerButton() {
  const openMainDrawer = useOpenMainDrawer();
  // This component only calls methods on the two controllers; NewsDot reads their counts.
  const messages = useController(MessagesController);
  const bonuses = useController(BonusesController);
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  const open = () => {
    // The backend doesn't push new bonuses and messages.
    if (isLoggedIn) {
      // Neither load is awaited, so the drawer opens without waiting for the backend.
      bonuses.loadAll();
      messages.loadMessages();
    }
    openMainDrawer();
  };
  return (
    <CustomTapArea
      label={translate("APP_BAR.MENU")}
      onTap={open}
      testID="MainAppBarDrawerButton"
      style={styles.button}
    >
      {isLoggedIn ? (
        <OnboardingTarget id="user">
          <View testID="MainAppBarDrawerButton_UserAvatar">
            <UserAvatar size={34} />
            <NewsDot />
          </View>
        </OnboardingTarget>
      ) : (
        <AppIcon name="menu" />
      )}
    </CustomTapArea>
  );
}

/** Shown while something in the menu is unread. */
function NewsDot() {
  // The selectors give booleans, not counts: going from 3 bonuses to 2 changes nothing for the
  // dot.
  const hasBonuses = useController(BonusesController, ({ count }) => count > 0);
  const hasMessages = useController(MessagesController, ({ unreadCount }) => unreadCount > 0);
  // These items count only where the site has the notifications switched on.
  const hasNews = useController(
    WhatsNewController,
    ({ items }) => siteConfig().cms.whatsNewNotifications && items.length > 0,
  );
  const { accent: backgroundColor, pageBackground: borderColor } = useAppTheme();
  // One kind of news is enough. With none, the expression is falsy and React draws nothing.
  return (
    (hasBonuses || hasMessages || hasNews) && (
      <View style={[styles.dot, { backgroundColor, borderColor }]} />
    )
  );
}

/**
 * The dot sits on the avatar's top corner at the end side, which follows the reading direction.
 * Its border of 2 in the page's colour sets it off from the picture and leaves 6 of the 10 for the
 * accent.
 */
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
