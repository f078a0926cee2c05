import { isAddressAt } from "@/core/links/isAddressAt";
import { partnerUrl } from "@/core/links/partnerUrl";

// Where the pages of a check lead when it has ended. Nobody can have a site at the first two.

export const idNowSuccessRedirectUrl = "https://verified.rivolo.invalid/";

export const idNowErrorRedirectUrl = "https://unverified.rivolo.invalid/";

/** The partner's own site. Nothing where there is none: then the player closes the form. */
export const kycRedirectUrl = (): string =>
  partnerUrl("/?confirmationMessage=Your%20verification%20ended")?.href ?? "";

/** How a check says that it ended. Whether the player passed is for the backend to tell. */
export type CheckEnd = "done" | "failed";

/** Nothing for any other page. What a page's address says behind its path is no way back. */
export function findCheckEnd(address: string): CheckEnd | undefined {
  if (isPage(address, idNowErrorRedirectUrl)) return "failed";
  const isDone = isPage(address, idNowSuccessRedirectUrl) || isPage(address, kycRedirectUrl());
  return isDone ? "done" : undefined;
}

const isPage = (address: string, page: string): boolean =>
  isAddressAt(address, [page]) && new URL(address).pathname === new URL(page).pathname;
