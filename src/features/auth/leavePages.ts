import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { appGate } from "@/core/navigation/appGate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";

/**
 * Closes the pages of a player whose login ends, and all messages for them that wait behind the lock:
 * whoever holds the phone may be somebody else.
 */
export function leavePages() {
  closeDrawerAndPopToRoot();
  if (!appGate.isLocked) return;
  for (const alert of alertQueue.alerts) alertQueue.close(alert);
  toastQueue.reset();
}
