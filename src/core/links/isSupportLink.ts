/** Links in editors' texts that offer the support chat, on any page. */
export const isSupportLink = (address: string): boolean =>
  URL.canParse(address) && new URL(address).searchParams.get("action") === "openLiveChat";
