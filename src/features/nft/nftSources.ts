import { siteConfig } from "@/core/config/siteConfig";

/** "local": the site's own collections. "global": those of all sites. "merovane": shares in houses. */
export type NftSource = "local" | "global" | "merovane";

/** In the order of the tabs. */
export const nftTabs = ["local", "global"] as const;

const tabSwitches = () => siteConfig().features.bonuses.nftVimbo.tabs;

/** Whether players can switch between the site's own collections and those of all sites. */
export const hasNftTabs = (): boolean => tabSwitches().local && tabSwitches().global;

/** The source on a site without tabs. Its points are also those that are paid out. */
export const mainNftSource = (): NftSource =>
  tabSwitches().global && !tabSwitches().local ? "global" : "local";

/** The source that the tab with this index shows. */
export const nftSourceAt = (tab: number): NftSource => {
  if (!hasNftTabs()) return mainNftSource();
  return tab === 0 ? "local" : "global";
};
