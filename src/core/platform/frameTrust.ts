import { isAddressAt } from "@/core/links/isAddressAt";
import { siteAddress } from "@/core/links/siteAddress";
import type { WebFrameProps } from "./WebFrameProps";

type Trust = Pick<WebFrameProps, "page" | "hosts" | "trustsEveryone">;

/** The address of the page that the frame was given, wherever the player has gone from there. */
export const ownAddress = ({ page }: Trust): string => ("url" in page ? page.url : page.baseUrl);

function trustedSites(frame: Trust): readonly string[] {
  return (frame.hosts?.map(siteAddress) ?? [ownAddress(frame)])
    .filter((address) => URL.canParse(address))
    .map((address) => new URL(address).origin);
}

/** Whether the app accepts messages from a page at this address. */
export const isTrustedSender = (frame: Trust, sender: string): boolean =>
  frame.trustsEveryone === true || isAddressAt(sender, trustedSites(frame));

/**
 * A JavaScript condition that is true on trusted sites. It calls no functions: a hostile page could have
 * replaced them, and read from them the script that follows.
 */
export const isTrustedHere = (frame: Trust): string =>
  trustedSites(frame)
    .map((site) => `location.origin === ${JSON.stringify(site)}`)
    .join(" || ") || "false";
