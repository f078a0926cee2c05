/** With this the texts of the site's editors offer to ask somebody, on whatever page they stand. */
export const isSupportLink = (address: string): boolean =>
  URL.canParse(address) && new URL(address).searchParams.get("action") === "openLiveChat";
