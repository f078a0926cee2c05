import type { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import { reportError } from "@/core/diagnostics/reportError";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { watchConnectivity } from "@/core/platform/connectivity";
import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";
import type { AppUpdateChecker } from "@/features/app_update/AppUpdateChecker";
import { leadToUpdate } from "./leadToUpdate";
import type { StartSequence } from "./StartSequence";
import { showStartAlert } from "./startOutcomes";

/** A network may be there before the site can be reached through it. */
const pause = 3000;
const never = new Promise<never>(() => {});

const tellOffline = () =>
  showToast(translate("NETWORK_ERROR_PAGE.SUB_TITLE"), {
    title: translate("NETWORK_ERROR_PAGE.TITLE"),
    type: "warning",
    duration: 6000,
  });

/** Goes on with a start while the player looks at what the last run left on the main pages. */
export function finishStart(sequence: StartSequence, gate: CaptchaGate, updates: AppUpdateChecker) {
  let isTold = false;
  let closeAlert: End = () => {};

  const run = async () => {
    const outcome = await sequence.run(never);
    if (outcome === "last run" || outcome === "no connection") {
      if (!isTold) tellOffline();
      isTold = true;
      return runOnline();
    }
    closeAlert();
    if (outcome === "ready") return leadToUpdate(updates);
    closeAlert = showStartAlert(outcome, () => {
      gate.resetAfterStartupFailure();
      runOnline();
    });
  };
  const runOnline = () =>
    after(pause, () => {
      let isRunning = false;
      const stopWatching = watchConnectivity((isReachable) => {
        if (!isReachable || isRunning) return;
        isRunning = true;
        // The first check may come before there is anything to stop.
        queueMicrotask(() => stopWatching());
        goOn();
      });
    });
  const goOn = () => run().catch((error) => reportError(error, "start-up"));
  goOn();
}
