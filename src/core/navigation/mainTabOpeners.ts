import type { MainTab } from "@/core/config/mainTabs";
import { popToRootOrPayment } from "./closeDrawerAndPopToRoot";
import { mainTabs } from "./MainTabsService";
import { navigationValues } from "./navigationValues";

/**
 * Tabs to open in place of one that a site doesn't have: some sites have a single tab for sport or
 * casino, others two.
 */
const standIns: { readonly [Tab in MainTab]?: readonly MainTab[] } = {
  casino: ["slots", "liveCasino"],
  live: ["sport"],
  liveCasino: ["casino", "slots"],
  prematch: ["sport"],
  sport: ["prematch", "live"],
};

/**
 * Goes to a main tab, or to the one that this site has in its place, from any page. An open payment stays
 * above it.
 */
export function openMainTab(tab: MainTab) {
  popToRootOrPayment();
  const places = [tab, ...(standIns[tab] ?? [])];
  mainTabs.selectTabByKind(places.find((place) => mainTabs.tabs.includes(place)) ?? tab);
}

export const openTopTab = () => openMainTab("top");

export const openSportTab = () => openMainTab("sport");

export const openGamesTab = () => openMainTab("games");

export const openSportLiveTab = () => openSportHalf("live", 0);

export const openSportPrematchTab = () => openSportHalf("prematch", 1);

function openSportHalf(ownTab: MainTab, index: number) {
  openMainTab(ownTab);
  navigationValues.setValue("sportIndex", { index });
}

export function openCasinoSlotsTab() {
  openMainTab("casino");
  navigationValues.setValue("casinoIndex", { index: 0 });
}

export function openCasinoLiveTab() {
  openMainTab("liveCasino");
  navigationValues.setValue("casinoIndex", { index: 1 });
}

export function openCasinoSlotsCategoryTab(categoryId: number) {
  openCasinoSlotsTab();
  navigationValues.setValue("casinoSlotsTabBarIndex", { id: categoryId });
}
