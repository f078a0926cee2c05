import { isAddressAt } from "@/core/links/isAddressAt";
import { siteAddress } from "@/core/links/siteAddress";
import type { WebFrameProps } from "./WebFrameProps";

type Trust = Pick<WebFrameProps, "page" | "hosts" | "trustsEveryone">;

/** Where a frame begins. */
export const ownAddress = ({ page }: Trust): string => ("url" in page ? page.url : page.baseUrl);

function trustedSites(frame: Trust): readonly string[] {
  return (frame.hosts?.map(siteAddress) ?? [ownAddress(frame)])
    .filter((address) => URL.canParse(address))
    .map((address) => new URL(address).origin);
}

/** Whether the app listens to a page at this address. */
export const isTrustedSender = (frame: Trust, sender: string): boolean =>
  frame.trustsEveryone === true || isAddressAt(sender, trustedSites(frame));

/**
 * The condition by which a script tells that it runs on a trusted site. It calls nothing: a hostile
 * page could have put a function of its own there, and read from it what the script holds.
 */
export const isTrustedHere = (frame: Trust): string =>
  trustedSites(frame)
    .map((site) => `location.origin === ${JSON.stringify(site)}`)
    .join(" || ") || "false";
