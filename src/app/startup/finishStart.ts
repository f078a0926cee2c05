import type { CorvexSocket } from "@/core/backend/CorvexSocket";
import type { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import { reportError } from "@/core/diagnostics/reportError";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { watchConnectivity } from "@/core/platform/connectivity";
import { after } from "@/core/time/timers";
import type { AppUpdateChecker } from "@/features/app_update/AppUpdateChecker";
import { leadToUpdate } from "./leadToUpdate";
import type { StartSequence } from "./StartSequence";
import { tellObstacles } from "./startOutcomes";
import { waitForSession } from "./waitForSession";

/** In ms. A phone may be online before the site can be reached. */
const pause = 3000;
/** In ms. If there's no session by then, a toast tells players that the app is still connecting. */
const offlineNoticeDelay = 5000;
const never = new Promise<never>(() => {});

const tell = (text: "NETWORK_ERROR_PAGE" | "SOCKET_RECONNECT") =>
  showToast(translate(`${text}.SUB_TITLE`), {
    title: translate(`${text}.TITLE`),
    type: "warning",
    duration: 6000,
  });

function waitForNetwork(): Promise<void> {
  return new Promise((resolve) => {
    const stopWatching = watchConnectivity((isReachable) => {
      if (!isReachable) return;
      // The first call may come before `stopWatching` is assigned.
      queueMicrotask(() => stopWatching());
      resolve();
    });
  });
}

/**
 * Finishes start-up in the background, while the main pages show content that was cached when the app
 * last ran.
 */
export function finishStart(
  sequence: StartSequence,
  socket: CorvexSocket,
  gate: CaptchaGate,
  updates: AppUpdateChecker,
) {
  const told = new Set<string>();
  const tellOnce: typeof tell = (text) => {
    if (!told.has(text)) tell(text);
    told.add(text);
  };
  const tellObstacle = tellObstacles(() => {
    gate.resetAfterStartupFailure();
    runOnline();
  });

  const run = async () => {
    const stopWaiting = after(offlineNoticeDelay, () => {
      if (!socket.session) tellOnce("SOCKET_RECONNECT");
    });
    const outcome = await sequence.run(never).finally(stopWaiting);
    if (outcome === "last run" || outcome === "no connection") {
      tellOnce("NETWORK_ERROR_PAGE");
      return runOnline();
    }
    if (outcome !== "ready") return tellObstacle(outcome);
    tellObstacle();
    return leadToUpdate(updates);
  };
  const runOnline = () =>
    after(pause, () => Promise.race([waitForSession(socket), waitForNetwork()]).then(goOn));
  const goOn = () => run().catch((error) => reportError(error, "start-up"));
  goOn();
}
