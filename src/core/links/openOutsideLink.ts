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
 * Opens an untrusted link, if it's safe for a browser or another app.
 *
 * Web pages can follow links at any time, and another app would open above the lock or an alert. So
 * while there is one, the latest link waits. It's dropped if its page closes or the player changes
 * meanwhile.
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

/** Adds the site's host to links without one: editors write links to the site's own pages that way. */
const completeLink = (address: string): string =>
  /^\/(?!\/)/.test(address) ? (partnerUrl(address as `/${string}`, "www")?.href ?? "") : address;
