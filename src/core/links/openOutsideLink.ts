import { alertQueue } from "@/core/feedback/AlertQueue";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { appGate } from "@/core/navigation/appGate";
import { isRouteOpen, readTopRoute } from "@/core/navigation/untilPageFocused";
import { currentUserId } from "@/core/session/currentUserId";
import type { Disposer } from "@/core/state/Disposer";
import { isOutsideAddress } from "./isOutsideAddress";
import { openUrl } from "./openUrl";
import { partnerUrl } from "./partnerUrl";

let stopWaiting: Disposer | undefined;

/**
 * Opens a link that may be anybody's. One that is for neither a browser nor another app opens nothing.
 * Web pages follow links whenever they like, and another app would come up over the lock, or over a
 * question: so the latest waits until the player is back on its page, if they come back. Whoever logs
 * them out meanwhile doesn't get it.
 */
export function openOutsideLink(address: string, open: (link: string) => void = openUrl) {
  const link = completeLink(address);
  if (!isOutsideAddress(link)) return;
  stopWaiting?.();
  if (!appGate.isLocked && alertQueue.alerts.length === 0) return open(link);
  const page = readTopRoute();
  const playerId = currentUserId();
  stopWaiting = whenNoOverlay(() => {
    const isPageOpen = page === undefined || isRouteOpen(page);
    if (isPageOpen && playerId === currentUserId()) open(link);
  });
}

/** The site's editors write links to its own pages without the host. */
const completeLink = (address: string): string =>
  /^\/(?!\/)/.test(address) ? (partnerUrl(address as `/${string}`, "www")?.href ?? "") : address;
