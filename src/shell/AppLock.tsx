/*
 * Lays the passcode page over the app for as long as `PasscodeController` says it is locked. The
 * lock asks its questions through a queue of its own, `lockAlerts`, so the app's alerts don't mix
 * with them. That queue's host exists only while the app is locked, and comes after the lock, so
 * that its alerts lie above the page.
 */
import { useEffect } from "react";
import { Animated, StyleSheet } from "react-native";
import { SafeAreaProvider, SafeAreaView } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { hideSplashScreen } from "@/core/platform/splashScreen";
import { WindowOverlay } from "@/core/platform/WindowOverlay";
import { watchAppVisibility } from "@/core/platform/watchAppVisibility";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { lockAlerts } from "@/features/auth/components/askToLogOut";
import { UnlockApp } from "@/features/auth/components/UnlockApp";
import { PasscodeController } from "@/features/auth/passcode/PasscodeController";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { Presence } from "@/ui_kit/motion/Presence";
import { AlertHost } from "./AlertHost";

/**
 * Both lists are made once, so `Presence` gets the very same item on each render and doesn't take
 * it for a new lock.
 */
const lock = [{}];
const none = [] as const;

/** Locks the app when the player leaves it, and covers everything while it's locked. */
export function AppLock() {
  const { pageBackground: backgroundColor } = useAppTheme();
  const passcode = useController(PasscodeController);
  const isLocked = useController(PasscodeController, ({ isLocked }) => isLocked);
  // Covers the passcode page while a question is open above it.
  const hasQuestion = useNotifier(lockAlerts, ({ alerts }) => alerts.length > 0);

  // Acts only when the app goes out of sight; coming back changes nothing here, and the lock is
  // already in place by then.
  useEffect(() => watchAppVisibility((isVisible) => !isVisible && passcode.lock()), [passcode]);
  // The clean-up runs on unlocking and on unmounting, so a question left open is gone before the
  // next lock.
  useEffect(() => {
    if (!isLocked) return;
    // The lock replaces the splash screen; start-up continues beneath it.
    hideSplashScreen();
    return () => lockAlerts.reset();
  }, [isLocked]);

  return (
    <>
      <Presence items={isLocked ? lock : none}>
        {(_, presence, isLeaving) => (
          <WindowOverlay>
            {/* Covers the app at once, without an opening animation. Only the closing is animated. */}
            <Animated.View
              role="dialog"
              aria-modal
              aria-label={translate("SETTINGS.SECURITY.SETUP_PASSCODE_PAGE.ENTER_PASSCODE")}
              accessibilityViewIsModal
              style={[
                StyleSheet.absoluteFill,
                { backgroundColor },
                isLeaving && [styles.leaving, { opacity: presence }],
              ]}
            >
              <SafeAreaProvider>
                <CoverableView isCovered={isLeaving || hasQuestion} style={styles.page}>
                  <SafeAreaView style={styles.page}>
                    <UnlockApp />
                  </SafeAreaView>
                </CoverableView>
              </SafeAreaProvider>
            </Animated.View>
          </WindowOverlay>
        )}
      </Presence>
      {isLocked && <AlertHost queue={lockAlerts} />}
    </>
  );
}

/**
 * A lock that fades out no longer catches touches, so the app can be used at once.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  leaving: { pointerEvents: "none" },
});
