import { isAddressAt } from "@/core/links/isAddressAt";
import { partnerUrl } from "@/core/links/partnerUrl";

// URLs that a check's page opens when it has ended. Nobody can own the first two domains.

export const idNowSuccessRedirectUrl = "https://verified.rivolo.invalid/";

export const idNowErrorRedirectUrl = "https://unverified.rivolo.invalid/";

/**
 * The URL that KYCAID's form opens when it has ended, on the partner's own site. If it's empty, the
 * player has to close the form.
 */
export const kycRedirectUrl = (): string =>
  partnerUrl("/?confirmationMessage=Your%20verification%20ended")?.href ?? "";

/** How a check has ended. Only the backend knows whether the player has passed. */
export type CheckEnd = "done" | "failed";

/**
 * How a check has ended, if its page opens one of these URLs; `undefined` for any other. Only host and
 * path count, since a query may contain anything.
 */
export function findCheckEnd(address: string): CheckEnd | undefined {
  if (isPage(address, idNowErrorRedirectUrl)) return "failed";
  const isDone = isPage(address, idNowSuccessRedirectUrl) || isPage(address, kycRedirectUrl());
  return isDone ? "done" : undefined;
}

const isPage = (address: string, page: string): boolean =>
  isAddressAt(address, [page]) && new URL(address).pathname === new URL(page).pathname;
