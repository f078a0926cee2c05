/*
 * Draws the site's logo in the app bar and counts the taps on it. A tap sends one analytics event
 * and leads nowhere.
 */
import { StyleSheet, View } from "react-native";
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SiteLogo } from "../SiteLogo";

/**
 * The event is the same for guests and players, so the function needs nothing from the component
 * and can stay outside it.
 */
const trackAppBarLogoClick = () =>
  analyticsTracker.trackClick({
    id: "appbar logo",
    name: "appbar logo",
    type: "AppbarLogo",
    group: "appbar",
    screen: { version: "1.0" },
    container: { type: "appBar" },
  });

/** The brand's logo: beside the player's avatar, or centred for guests. */
export function AppBarLogo() {
  // For guests the later style wins: alignItems changes from flex-start to center.
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  return (
    <View style={[styles.area, !isLoggedIn && styles.centred]}>
      <CustomTapArea
        role="none"
        // Taps only count in analytics: screen readers and keyboards skip it.
        accessible={false}
        tabIndex={-1}
        dimsOnPress={false}
        hitSlop={{ top: 10, bottom: 10 }}
        onTap={trackAppBarLogoClick}
      >
        <SiteLogo />
      </CustomTapArea>
    </View>
  );
}

/**
 * The area grows into the free space, which gives the logo room to be centred in.
 */
const styles = StyleSheet.create({
  area: { flexGrow: 1, alignItems: "flex-start" },
  centred: { alignItems: "center" },
});
