import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/**
 * Call it when somebody is logged out from the lock screen. The returned disposer closes messages that
 * have appeared since the next tick, such as the result of a payment: whoever can read them then may be
 * somebody else. The reason for the logout appears at once, and stays.
 */
export function discardLateMessages(): Disposer {
  let said: readonly unknown[] | undefined;
  const stopWaiting = after(0, () => {
    said = [...alertQueue.alerts, ...toastQueue.toasts];
  });
  return () => {
    stopWaiting();
    if (!said) return;
    for (const alert of alertQueue.alerts) if (!said.includes(alert)) alertQueue.close(alert);
    for (const toast of toastQueue.toasts) if (!said.includes(toast)) toastQueue.dismiss(toast);
  };
}
