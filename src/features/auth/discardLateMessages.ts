import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/**
 * For a login that ends behind the lock. What is said to its player from the next moment on, such as what
 * became of a payment, is gone with the returned end: whoever can read it then may be somebody else. Why
 * the login ends is said at once, and stays.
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
