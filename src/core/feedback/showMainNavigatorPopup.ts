import type { Disposer } from "@/core/state/Disposer";
import { type AlertRequest, alertQueue } from "./AlertQueue";

/** News or an offer of the site's editors. */
export interface MainNavigatorPopupRequest {
  readonly title: string;
  /** As the site wrote it, markup included. */
  readonly text: string;
  /** Where a tap on its picture leads. */
  readonly link?: string;
  /** In place of the text: whether the player wants advertising, or the cashback that they got. */
  readonly content?: "consent" | "cashback";
  /** The player has ticked, or unticked, not to see it again. Without it, nobody asks. */
  readonly onDeclined?: (isDeclined: boolean) => void;
  /** The player closes it. Without it, only whoever has shown it does. */
  readonly onClosed?: () => void;
}

/** Shows a popup over the pages, until the player closes it or the result is called. */
export function showMainNavigatorPopup(
  popup: MainNavigatorPopupRequest,
  queue = alertQueue,
): Disposer {
  const alert: AlertRequest = {
    testID: "MainNavigator_PopupWidget",
    title: popup.title,
    actions: [],
    popup,
  };
  queue.present(alert);
  return () => queue.close(alert);
}
