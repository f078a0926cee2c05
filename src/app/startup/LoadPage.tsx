/*
 * Shows the splash while start-up runs, then opens the page that the outcome calls for. "ready"
 * and "last run" lead to the main pages or to the update page, "no connection" to a page of its
 * own, and other outcomes go to `tell`, whose callback runs the start again. When the page goes
 * away, `left` resolves for the sequence and `isShown` stops this page from opening anything. The
 * brand's picture appears only if all this takes longer than `quickStart`.
 */
import { useEffect, useState } from "react";
import { Animated, Easing, StyleSheet, View } from "react-native";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import { currentFlavor } from "@/core/brand/currentFlavor";
import { reportError } from "@/core/diagnostics/reportError";
import { appGate } from "@/core/navigation/appGate";
import { openFirstPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { Preferences } from "@/core/platform/Preferences";
import { hideSplashScreen } from "@/core/platform/splashScreen";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { after } from "@/core/time/timers";
import { AppUpdateChecker } from "@/features/app_update/AppUpdateChecker";
import { LoadPagePulse } from "@/ui_kit/motion/LoadPagePulse";
import { BrandLogo } from "@/ui_kit/pictures/BrandLogo";
import { useService } from "../useService";
import { askForGdprConsent } from "./askForGdprConsent";
import { finishStart } from "./finishStart";
import { StartSequence } from "./StartSequence";
import { showCookieAlertOnce } from "./showCookieAlertOnce";
import { announceMainNavigation, tellObstacles } from "./startOutcomes";

/** In ms. A quicker start shows only the phone's own splash screen. */
const quickStart = 500;
const splashTime = 1500;
const gdprDelay = 5000;
/**
 * Width that the splash screen's disc has for the brand's name: a long name gets a smaller font size.
 */
const roomForName = 260;

interface Props extends Partial<PageProps<"LoadPage">> {
  /** Opens the page with which start-up ends. */
  readonly openNext?: (page: "MainNavigationPage" | "AppUpdatePage" | "NoConnectionPage") => void;
}

/** The splash screen. Start-up goes on beneath it. */
export function LoadPage({ openNext = openFirstPage }: Props) {
  const sequence = useService(StartSequence);
  const gate = useService(CaptchaGate);
  const socket = useService(CorvexSocket);
  const preferences = useService(Preferences);
  const updates = useService(AppUpdateChecker);

  useEffect(() => {
    // Takes the promise's `resolve` out, so that the cleanup can settle `left`. The executor runs
    // synchronously, so `leave` is the real one from here on.
    let leave = () => {};
    const left = new Promise<void>((resolve) => {
      leave = resolve;
    });
    let isShown = true;
    // The gate has to forget the failed attempt before the next run. `run` is declared further
    // down, so this callback may be called only after the effect has got there.
    const tell = tellObstacles(() => {
      gate.resetAfterStartupFailure();
      run();
    });

    const start = async () => {
      const outcome = await sequence.run(left);
      // The page may have gone during the wait. It must not open another page then; the same holds
      // after the update check.
      if (!isShown) return;
      if (outcome === "ready" || outcome === "last run") {
        tell();
        // After "last run" the check is skipped, so the main pages open without another wait.
        // After "ready", any answer but "notNeedUpdate" leads to the update page.
        const isOld = outcome === "ready" && (await updates.checkAppUpdate()) !== "notNeedUpdate";
        if (!isShown) return;
        openNext(isOld ? "AppUpdatePage" : "MainNavigationPage");
        // "last run" opens the main pages before start-up is complete, so the rest is handed over
        // here, together with the update checker that was passed over above.
        if (outcome === "last run") finishStart(sequence, socket, gate, updates);
        // Waits until the main pages are open: the page about an update may come first.
        appGate.wait(
          () => !appGate.has("start"),
          () => {
            announceMainNavigation(socket.answers);
            showCookieAlertOnce(preferences);
            after(gdprDelay, () => askForGdprConsent(preferences));
          },
        );
      } else if (outcome === "no connection") {
        openNext("NoConnectionPage");
      } else {
        tell(outcome);
      }
    };
    // First run and repeats both pass through here, so a start that throws is reported and leaves
    // no unhandled rejection.
    const run = () => start().catch((error) => reportError(error, "start-up"));
    run();
    // Runs on unmount and also when a dependency changes. The next effect then has its own `left`
    // and `isShown`, so an earlier start can't act for it.
    return () => {
      isShown = false;
      leave();
      tell();
    };
  }, [sequence, gate, socket, preferences, updates, openNext]);

  const [isSlow, setSlow] = useState(false);
  useEffect(() => after(quickStart, () => setSlow(true)), []);
  const { pageBackground: backgroundColor } = useAppTheme();
  return <View style={[styles.page, { backgroundColor }]}>{isSlow && <Splash />}</View>;
}

/**
 * Mounted only once the start counts as slow. The font size is 260 divided by the letters of the
 * name, but at most 40: six letters give 43.3 and so 40, ten letters give 26.
 */
function Splash() {
  const [shown] = useState(() => new Animated.Value(0));
  const isReduced = useReducedMotion();

  // Until now, the phone's own splash screen has covered the app.
  useEffect(hideSplashScreen, []);

  useEffect(() => {
    const easing = Easing.bezier(0, 0, 0.2, 1);
    const fade = Animated.timing(shown, {
      toValue: 1,
      duration: splashTime,
      easing,
      useNativeDriver,
    });
    fade.start();
    return () => fade.stop();
  }, [shown]);

  // With reduced motion both ends are 1, so the logo keeps its size. Otherwise it grows from 0.92
  // and is at 0.96 when `shown` is 0.5.
  const scale = shown.interpolate({ inputRange: [0, 1], outputRange: [isReduced ? 1 : 0.92, 1] });
  return (
    <LoadPagePulse progress={shown}>
      <Animated.View style={{ transform: [{ scale }] }}>
        <BrandLogo size={Math.min(40, roomForName / currentFlavor().word.length)} />
      </Animated.View>
    </LoadPagePulse>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center" },
});
