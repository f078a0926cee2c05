import type { MainTab } from "@/core/config/mainTabs";
import { closeDrawerAndPopToRoot } from "./closeDrawerAndPopToRoot";
import { mainTabs } from "./MainTabsService";
import { navigationValues } from "./navigationValues";

/** Brings the player to a main tab, from wherever they are. */
export function openMainTab(tab: MainTab) {
  closeDrawerAndPopToRoot();
  mainTabs.selectTabByKind(tab);
}

export const openTopTab = () => openMainTab("top");

export const openSportTab = () => openMainTab("sport");

export const openGamesTab = () => openMainTab("games");

/** The live games have a tab of their own on some sites, and half of the sport tab on the others. */
export const openSportLiveTab = () => openSportHalf("live", 0);

export const openSportPrematchTab = () => openSportHalf("prematch", 1);

function openSportHalf(ownTab: MainTab, index: number) {
  openMainTab(mainTabs.tabs.includes(ownTab) ? ownTab : "sport");
  navigationValues.setValue("sportIndex", { index });
}

export function openCasinoSlotsTab() {
  openMainTab("casino");
  navigationValues.setValue("casinoIndex", { index: 0 });
}

export function openCasinoLiveTab() {
  openMainTab("casino");
  navigationValues.setValue("casinoIndex", { index: 1 });
}

export function openCasinoSlotsCategoryTab(categoryId: number) {
  openCasinoSlotsTab();
  navigationValues.setValue("casinoSlotsTabBarIndex", { id: categoryId });
}
