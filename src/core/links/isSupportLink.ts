/** Links in HTML content that open the support chat, on any page. */
export const isSupportLink = (address: string): boolean =>
  URL.canParse(address) && new URL(address).searchParams.get("action") === "openLiveChat";
