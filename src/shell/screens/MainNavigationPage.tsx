/*
 * Holds the menu's open state and ties the main tabs to work that waits for this screen:
 * post-start tasks, the rating prompt and pages the player must deal with. The drawer lies beside
 * the tabs, not within them, so opening it covers both pages and bar. A tap on the bar goes
 * through selectTab, which looks for owed documents, then switches and logs.
 */
import { NavigationContext } from "@react-navigation/native";
import { useCallback, useContext, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { MainTab } from "@/core/config/mainTabs";
import { setDrawerCloser } from "@/core/navigation/closeDrawerAndPopToRoot";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { openPendingUserActionPage } from "@/core/navigation/openPendingUserActionPage";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { RateAppController } from "@/features/notices/rating/RateAppController";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { DrawerFrame } from "../drawer/DrawerFrame";
import { LeftDrawer } from "../drawer/LeftDrawer";
import { logBottomNavigationClick } from "../main_navigation/logBottomNavigationClick";
import { MainBottomNavigationTabBar } from "../main_navigation/MainBottomNavigationTabBar";
import { MainTabPages } from "../main_navigation/MainTabPages";
import { OpenMainDrawerProvider } from "../main_navigation/useOpenMainDrawer";
import { PostInitialization } from "../startup/PostInitialization";

/** The main tabs, the bar that leads from one to another, and the menu that lies over them. */
export function MainNavigationPage() {
  const session = useController(UserSessionController);
  const [isDrawerOpen, setDrawerOpen] = useState(false);
  // The same function on every render, so the pages that receive it through the provider aren't
  // redrawn for its sake.
  const openMainDrawer = useCallback(() => setDrawerOpen(true), []);
  const closeMainDrawer = useCallback(() => setDrawerOpen(false), []);

  const postInitialization = useController(PostInitialization);
  // Whatever run returns becomes the effect's clean-up.
  useEffect(() => postInitialization.run(), [postInitialization]);

  const rateApp = useController(RateAppController);
  const isFocused = useIsPageFocused();
  // Runs again each time the page regains focus; the clean-up of the earlier run comes first.
  useEffect(() => (isFocused ? rateApp.askWhenDue() : undefined), [rateApp, isFocused]);

  // When a page opens from the menu, the menu closes: players who go back see the tabs.
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener("blur", closeMainDrawer), [navigation, closeMainDrawer]);
  // Code elsewhere can close the drawer through this closer, which is registered just while the
  // drawer is open and cleared on closing or unmounting.
  useEffect(() => {
    if (!isDrawerOpen) return;
    setDrawerCloser(closeMainDrawer);
    return () => setDrawerCloser();
  }, [isDrawerOpen, closeMainDrawer]);

  const isProfileLoaded = useController(
    UserSessionController,
    (session) => session.isProfileLoaded,
  );
  // Depends on the flag rather than the profile, so reloading a loaded profile doesn't open the
  // page again.
  useEffect(() => {
    if (isProfileLoaded) openPendingPage(session);
  }, [isProfileLoaded, session]);

  const selectTab = useCallback(
    (tab: MainTab) => {
      // Comes before the check for the current tab, so even a tap on the selected one reminds the
      // player.
      openPendingPage(session);
      // Read before the switch, because the log needs the tab that is being left.
      const { current } = mainTabs;
      if (tab === current) return;
      mainTabs.selectTabByKind(tab);
      logBottomNavigationClick(tab, current);
    },
    [session],
  );

  return (
    <View style={styles.page}>
      <CoverableView isCovered={isDrawerOpen} style={styles.page}>
        <OpenMainDrawerProvider value={openMainDrawer}>
          <MainTabPages />
        </OpenMainDrawerProvider>
        <MainBottomNavigationTabBar onTap={selectTab} />
      </CoverableView>
      <DrawerFrame isOpen={isDrawerOpen} onClose={closeMainDrawer}>
        <LeftDrawer />
      </DrawerFrame>
    </View>
  );
}

function openPendingPage({ profile }: UserSessionController) {
  if (profile.verification.identityDocumentsRequested) openPendingUserActionPage();
}

const styles = StyleSheet.create({ page: { flex: 1 } });
