import { NavigationContext } from "@react-navigation/native";
import { useCallback, useContext, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { MainTab } from "@/core/config/mainTabs";
import { setDrawerCloser } from "@/core/navigation/closeDrawerAndPopToRoot";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { openPendingUserActionPage } from "@/core/navigation/openPendingUserActionPage";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { PasscodePrompt } from "@/features/auth/components/PasscodePrompt";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { DrawerFrame } from "../drawer/DrawerFrame";
import { LeftDrawer } from "../drawer/LeftDrawer";
import { logBottomNavigationClick } from "../main_navigation/logBottomNavigationClick";
import { MainBottomNavigationTabBar } from "../main_navigation/MainBottomNavigationTabBar";
import { MainTabPages } from "../main_navigation/MainTabPages";
import { OpenMainDrawerProvider } from "../main_navigation/useOpenMainDrawer";
import { PostInitialization } from "../startup/PostInitialization";

/** The main tabs, the bar that leads from one to another, and the menu that lies over them. */
export function MainNavigationPage() {
  const tabs = useNotifier(mainTabs, ({ tabs }) => tabs);
  const current = useNotifier(mainTabs, ({ current }) => current);
  const session = useController(UserSessionController);
  const [isDrawerOpen, setDrawerOpen] = useState(false);
  const openMainDrawer = useCallback(() => setDrawerOpen(true), []);
  const closeMainDrawer = useCallback(() => setDrawerOpen(false), []);

  const postInitialization = useController(PostInitialization);
  useEffect(() => postInitialization.run(), [postInitialization]);

  // Whatever page opens from the menu, the player comes back to the tabs.
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener("blur", closeMainDrawer), [navigation, closeMainDrawer]);
  useEffect(() => {
    setDrawerCloser(closeMainDrawer);
    return () => setDrawerCloser();
  }, [closeMainDrawer]);

  const isProfileLoaded = useController(
    UserSessionController,
    (session) => session.isProfileLoaded,
  );
  useEffect(() => {
    if (isProfileLoaded) openPendingPage(session);
  }, [isProfileLoaded, session]);

  const selectTab = (tab: MainTab) => {
    openPendingPage(session);
    if (tab === current) return;
    logBottomNavigationClick(tab, current);
    mainTabs.selectTabByKind(tab);
  };

  return (
    <View style={styles.page}>
      <OpenMainDrawerProvider value={openMainDrawer}>
        <MainTabPages tabs={tabs} current={current} />
      </OpenMainDrawerProvider>
      <MainBottomNavigationTabBar tabs={tabs} current={current} onTap={selectTab} />
      <DrawerFrame isOpen={isDrawerOpen} onClose={closeMainDrawer}>
        <LeftDrawer />
      </DrawerFrame>
      <PasscodePrompt />
    </View>
  );
}

function openPendingPage({ profile }: UserSessionController) {
  if (profile.verification.identityDocumentsRequested) openPendingUserActionPage();
}

const styles = StyleSheet.create({ page: { flex: 1 } });
