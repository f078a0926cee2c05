import { readAppLink } from "./readAppLink";

/** Links in HTML content that open the support chat, on any page. */
export const isSupportLink = (address: string): boolean =>
  URL.canParse(address) && new URL(address).searchParams.get("action") === "openLiveChat";

/** Like `isSupportLink`, for links on the help page itself: there, the query may also follow a "#". */
export const isHelpSupportLink = (address: string): boolean =>
  readAppLink(address).query.get("action") === "openLiveChat";
