import type { Disposer } from "@/core/state/Disposer";
import { type AlertRequest, type AlertSystemAction, alertQueue } from "./AlertQueue";

export type {
  AlertRequest,
  AlertResult,
  AlertSystemAction,
  AlertSystemActionStyle,
  AlertSystemStyle,
} from "./AlertQueue";

export interface AlertOptions extends Omit<Partial<AlertRequest>, "title" | "actions" | "testID"> {
  /** The first button: "OK", unless it is given or hidden. */
  readonly primaryAction?: AlertSystemAction;
  readonly hideDefaultAction?: boolean;
  readonly actions?: readonly AlertSystemAction[];
  readonly lastAction?: AlertSystemAction;
  /** Only marks the alert, for tests to find. */
  readonly isError?: boolean;
}

const okAction: AlertSystemAction = { label: "OK", style: "ok" };

/** Shows an alert, with translated texts. Returns a disposer that closes it. */
export function showAlert(title: string, options: AlertOptions = {}, queue = alertQueue): Disposer {
  const { primaryAction, hideDefaultAction, actions = [], lastAction, isError, ...rest } = options;
  const first = primaryAction ?? (hideDefaultAction ? undefined : okAction);
  const alert = {
    ...rest,
    title,
    testID: `AlertSystem_(isError=${isError === true})`,
    actions: [first, ...actions, lastAction].filter((action) => action !== undefined),
  };
  queue.present(alert);
  return () => queue.close(alert);
}

/** Shows an alert that is already built; resolves once it can be seen. */
export const presentAlert = (alert: AlertRequest): Promise<void> => alertQueue.present(alert);
