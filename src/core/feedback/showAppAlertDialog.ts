import { type AlertSystemAction, alertQueue } from "./AlertQueue";
import { type AlertOptions, showAlert } from "./showAlert";

interface Answer extends AlertSystemAction {
  /** Whether the dialog resolves with true after a tap on this button. */
  readonly isYes?: boolean;
}

type Rest = Omit<AlertOptions, "primaryAction" | "actions" | "lastAction" | "onLeft">;

interface Question extends Rest {
  /** The buttons, from top to bottom. */
  readonly answers: readonly Answer[];
}

/**
 * Asks the player. Resolves with true for a button with `isYes`, and with false if the alert closes in
 * any other way.
 */
export function showAppAlertDialog(
  title: string,
  { answers, ...options }: Question,
): Promise<boolean> {
  return new Promise((resolve) => {
    const actions = answers.map(({ isYes = false, onPressed, ...action }) => {
      // A plain "no" only closes the alert, which resolves below.
      if (!isYes && !onPressed) return action;
      const answer = () => {
        resolve(isYes);
        onPressed?.();
      };
      return { ...action, onPressed: answer };
    });
    const leave = () => resolve(false);
    showAlert(title, { ...options, hideDefaultAction: true, actions, onLeft: leave });
    const alert = alertQueue.alerts.at(-1);
    const stop = alertQueue.addListener(() => {
      if (alert && alertQueue.alerts.includes(alert)) return;
      stop();
      // A logout closes the alert without calling anything: resolve then, too. After a tap, the button's
      // `onPressed` has already resolved, and this changes nothing.
      queueMicrotask(leave);
    });
  });
}
