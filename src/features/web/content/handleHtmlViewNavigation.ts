import { handleAppLink } from "@/core/links/handleAppLink";
import { isAddressAt } from "@/core/links/isAddressAt";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { followMailTrackerLink, isMailTrackerLink } from "./followMailTrackerLink";

const videoSites = ["*.youtube.com", "*.youtube-nocookie.com"];
const messengers = ["*.t.me"];

/**
 * Handles a link in HTML content. Returns whether it loads in the content's own frame; most open
 * elsewhere.
 */
export function handleHtmlViewNavigation(address: string, isMainFrame: boolean): boolean {
  // A video or a table of another site, embedded in the text.
  if (!isMainFrame || isAddressAt(address, videoSites)) return true;
  if (address === "about:blank") return false;
  if (/^(?:tel|mailto):/i.test(address) || isAddressAt(address, messengers)) {
    openOutsideLink(address, openExternalUrl);
  } else if (isMailTrackerLink(address)) {
    followMailTrackerLink(address);
  } else handleAppLink(address);
  return false;
}
