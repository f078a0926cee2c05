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
