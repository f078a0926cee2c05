import type { Disposer } from "@/core/state/Disposer";
import { type AlertRequest, alertQueue } from "./AlertQueue";

/** A popup with news or an offer, written by the site's editors. */
export interface MainNavigatorPopupRequest {
  readonly title: string;
  /** As the site wrote it, markup included. */
  readonly text: string;
  /** The link that a tap on the popup's picture opens. */
  readonly link?: string;
  /** Replaces the text with the choice of marketing channels, or with the player's cashback. */
  readonly content?: "consent" | "cashback";
  /** Shows a "don't show again" checkbox, and is called when it changes. */
  readonly onDeclined?: (isDeclined: boolean) => void;
  /** Lets the player close the popup, and is called then. Without it, only the caller can close it. */
  readonly onClosed?: () => void;
}

/** Shows a popup above the pages. Returns a disposer that closes it. */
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
