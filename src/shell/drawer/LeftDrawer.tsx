/*
 * Builds the whole menu: a fixed top row, and under it one scrolling column of header, editors'
 * buttons, entries, links and logos. Entries from plain lists go through `MenuGroup`, while those
 * that depend on a controller are small components here, each of which returns nothing when it has
 * nothing to offer. Two signs of a login steer the column: the expected one picks the player's
 * entries and the scroll view's key, the actual one adds the logout.
 */
import { useContext, useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { logMenuCategoryClick } from "@/core/analytics/contentEvents";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { shareText } from "@/core/platform/shareText";
import { useController } from "@/core/state/useController";
import { useIsLoggedInOrExpected } from "@/features/auth/components/useIsLoggedInOrExpected";
import { PasscodeController } from "@/features/auth/passcode/PasscodeController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { FooterLogos } from "@/features/home/components/FooterLogos";
import { RateAppController } from "@/features/notices/rating/RateAppController";
import { coverOnboardingTargets } from "@/features/onboarding/onboardingTargets";
import { CmsMenuButtons } from "@/features/quick_links/components/CmsMenuButtons";
import { LiteModeController } from "@/page_frame/LiteModeController";
import { buttonGap, buttonHeight } from "@/ui_kit/buttons/chapterButtonStyles";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AchievementsDrawerEntry } from "./AchievementsDrawerEntry";
import { DrawerHeader } from "./DrawerHeader";
import { DrawerTopRow } from "./DrawerTopRow";
import { LeftDrawerVersionRow } from "./LeftDrawerVersionRow";
import { ListButtonLeftMenu } from "./ListButtonLeftMenu";
import { MenuGroup } from "./MenuGroup";
import { gameEntries, helpEntries, playerEntries } from "./menuEntries";
import { SettingsEntry } from "./SettingsEntry";
import { SocialLinksController } from "./SocialLinksController";
import { SocialLinksRow } from "./SocialLinksRow";

/** The menu beside the main tabs: the player's account, and all that has no tab. */
export function LeftDrawer() {
  // Stricter than `isPlayer`, which is also true while a login is only expected. The player's
  // entries can thus show early, but the logout waits for a real session.
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  const isPlayer = useIsLoggedInOrExpected();
  // Read from the context itself, which may hold null, since `useSafeAreaInsets` throws without a
  // provider. The bottom padding is then 16; with an inset of 34 it would be 50.
  const insets = useContext(SafeAreaInsetsContext);
  // Runs once for each time the menu is mounted. If the function returns another one, React calls
  // that when the menu goes.
  useEffect(coverOnboardingTargets, []);
  return (
    <View style={[styles.drawer, { paddingTop: insets?.top }]}>
      <DrawerTopRow />
      <HairlineDivider />
      <ScrollView
        // Remounts on login and logout, so that the menu is back at its top, where guests find the
        // login.
        key={isPlayer ? "player" : "guest"}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: 16 + (insets?.bottom ?? 0) }}
      >
        <DrawerHeader />
        <HairlineDivider />
        <EditorsButtons />
        {isPlayer && (
          <>
            <View style={styles.group}>
              <MenuGroup entries={playerEntries} />
              <AchievementsDrawerEntry />
            </View>
            <HairlineDivider />
          </>
        )}
        <View style={styles.group}>
          <MenuGroup entries={gameEntries} />
          <LiteModeEntry />
          <SettingsEntry />
          <MenuGroup entries={helpEntries} />
          <ShareEntry />
          <RateEntry />
          {isLoggedIn && <LogOutEntry />}
        </View>
        <SocialLinksRow />
        <FooterLogos arePayments={false} label={translate("TOP.PARTNERS")} hasLine />
        <FooterLogos arePayments label={translate("TOP.PAYMENTS")} />
        <LeftDrawerVersionRow />
      </ScrollView>
    </View>
  );
}

function EditorsButtons() {
  const areComing = useController(CmsMenuController, (menus) => menus.isWaiting("leftDrawer"));
  // Used twice, under the real buttons and under the reserved room, so that the divider is at the
  // same place before and after loading.
  const end = (
    <>
      <View style={styles.underButtons} />
      <HairlineDivider />
    </>
  );
  // Reserves room while the editors' buttons load. Most sites have a row of them, which would push the
  // entries down.
  const room = (
    <>
      <View style={styles.buttons} />
      {end}
    </>
  );
  // Once loading is over without buttons, `empty` becomes false, and the room goes together with
  // its divider.
  return (
    <CmsMenuButtons placement="leftDrawer" empty={areComing && room}>
      {end}
    </CmsMenuButtons>
  );
}

function LiteModeEntry() {
  // The first call gives the controller itself, for its `toggle`; the second picks the value that
  // the switch shows.
  const liteMode = useController(LiteModeController);
  const isLiteMode = useController(LiteModeController, ({ isLiteMode }) => isLiteMode);
  // Comes after the hooks, because React needs the same ones at each render.
  if (!siteConfig().features.liteMode) return null;
  const title = translate("LEFT_DRAWER.LITE_MODE");
  const explain = () => {
    logMenuCategoryClick("lite_mode");
    showAlert(translate("LEFT_DRAWER.LITE_MODE.INFO_ALERT.TITLE"), {
      subtitle: translate("LEFT_DRAWER.LITE_MODE.INFO_ALERT.SUB_TITLE"),
    });
  };
  // With a `switchValue`, the row itself takes no tap, and `onTap` becomes the switch's handler.
  // `toggle` is called without the switch's new value.
  return (
    <ListButtonLeftMenu
      testID={`ListButtonLeftMenu.switcher_${title}`}
      icon="leaf"
      title={title}
      switchValue={isLiteMode}
      onTap={() => liteMode.toggle()}
      onInfo={explain}
    />
  );
}

function ShareEntry() {
  const shareApp = useController(SocialLinksController, ({ shareApp }) => shareApp);
  // Covers both missing settings and a share option that is turned off. Past this line the key and
  // the link can be read without further checks.
  if (!shareApp?.enabled) return null;
  const share = () => {
    logMenuCategoryClick("share_app_rivolo");
    // The link is filled into the translated text, so each translation decides where it stands.
    shareText(translate(shareApp.trKey, { link: shareApp.link }));
  };
  return <ListButtonLeftMenu icon="share" title={translate("LEFT_DRAWER.SHARE")} onTap={share} />;
}

function RateEntry() {
  const rateApp = useController(RateAppController);
  // A hook inside a condition is fine here, since no return comes before it and it runs at each
  // render.
  if (!useController(RateAppController, ({ isOffered }) => isOffered)) return null;
  const rate = () => {
    logMenuCategoryClick("rate_app");
    rateApp.showRateAppDialog();
  };
  return <ListButtonLeftMenu icon="star" title={translate("LEFT_DRAWER.RATE_APP")} onTap={rate} />;
}

function LogOutEntry() {
  const passcode = useController(PasscodeController);
  // While this is true, the row shows a spinner and ignores taps, so the question can't be opened
  // again from it.
  const isLoggingOut = useController(UserSessionController, (session) => session.isLoggingOut);
  // The tap only asks. Logging out starts from the first button's handler, and the cancel button
  // has none.
  const ask = () =>
    showAlert(translate("LEFT_DRAWER.SIGN_OUT.ALERT.TITLE"), {
      primaryAction: {
        label: translate("LEFT_DRAWER.SIGN_OUT.ALERT.BUTTON_OK"),
        style: "destructive",
        // Logs out, and deletes the passcode, which is only for this login.
        onPressed: () => passcode.logOut(),
      },
      lastAction: {
        label: translate("LEFT_DRAWER.SIGN_OUT.ALERT.BUTTON_CANCEL"),
        style: "ok",
      },
    });
  return (
    <ListButtonLeftMenu
      testID="LeftDrawer_SignOutButton"
      icon="logOut"
      title={translate("LEFT_DRAWER.SIGN_OUT_BUTTON")}
      onTap={ask}
      isBusy={isLoggingOut}
    />
  );
}

/**
 * `buttons` is as high as one row of buttons with its gap. With `underButtons`, the reserved room
 * comes to `buttonHeight + buttonGap + 8`, plus the divider.
 */
const styles = StyleSheet.create({
  drawer: { flex: 1 },
  buttons: { height: buttonHeight + buttonGap },
  underButtons: { height: 8 },
  group: { paddingVertical: 4 },
});
