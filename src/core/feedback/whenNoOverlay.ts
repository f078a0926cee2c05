import { appGate } from "@/core/navigation/appGate";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import { alertQueue } from "./AlertQueue";
import { toastQueue } from "./ToastQueue";

interface Options {
  readonly pause?: number;
  /** Whether the player mustn't be interrupted now. Called after each pause. */
  readonly isBusy?: () => boolean;
  /** For what covers no toast: doesn't wait for them. */
  readonly ignoresToasts?: boolean;
}

/**
 * For questions and news that can wait: runs the action once the app has been open for `pause` ms
 * without an alert, popup or toast. An alert closes before its button opens a page, so running at once
 * would cover that page. Returns a disposer.
 */
export function whenNoOverlay(
  action: () => void,
  { pause = 500, isBusy = () => false, ignoresToasts = false }: Options = {},
): Disposer {
  let stopWaiting: Disposer | undefined;
  let isOver = false;
  const look = () => {
    if (isOver) return;
    const hasToast = !ignoresToasts && toastQueue.toasts.length > 0;
    const isSpokenTo = alertQueue.alerts.length > 0 || hasToast;
    if (appGate.isOpen && !isSpokenTo) {
      stopWaiting ??= after(pause, run);
    } else {
      stopWaiting?.();
      stopWaiting = undefined;
    }
  };
  const disposers = [alertQueue, toastQueue, appGate].map((one) => one.addListener(look));
  const dispose = () => {
    isOver = true;
    stopWaiting?.();
    for (const stop of disposers) stop();
  };
  const run = () => {
    if (isBusy()) {
      stopWaiting = after(pause, run);
      return;
    }
    dispose();
    action();
  };
  look();
  return dispose;
}
