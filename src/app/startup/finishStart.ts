import type { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import { reportError } from "@/core/diagnostics/reportError";
import { after } from "@/core/time/timers";
import type { StartSequence } from "./StartSequence";
import { showStartAlert } from "./startOutcomes";

const pause = 3000;
const never = new Promise<never>(() => {});

/**
 * Goes on with a start that had no connection, while the player looks at what the last run left on
 * the main pages.
 */
export function finishStart(sequence: StartSequence, gate: CaptchaGate) {
  const tryAgain = () => finishStart(sequence, gate);
  const run = async () => {
    const outcome = await sequence.run(never);
    if (outcome === "ready") return;
    if (outcome === "last run" || outcome === "no connection") return tryAgain();
    showStartAlert(outcome, () => {
      gate.resetAfterStartupFailure();
      tryAgain();
    });
  };
  after(pause, () => run().catch((error) => reportError(error, "start-up")));
}
