import { hasCasinoLobby } from "@/core/config/hasCasinoLobby";
import type { MainTab } from "@/core/config/mainTabs";
import { popToRootOrPayment } from "./closeDrawerAndPopToRoot";
import { mainTabs } from "./MainTabsService";
import { navigationValues } from "./navigationValues";
import { openPage } from "./openPage";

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
 * above it. Returns false if the site has neither.
 */
export function openMainTab(tab: MainTab): boolean {
  popToRootOrPayment();
  const places = [tab, ...(standIns[tab] ?? [])];
  const place = places.find((place) => mainTabs.tabs.includes(place));
  if (place) mainTabs.selectTabByKind(place);
  return place !== undefined;
}

export const openTopTab = () => openMainTab("top");

export const openSportTab = () => openSport("sport");

export const openGamesTab = () => openMainTab("games");

export const openSportLiveTab = () => openSportHalf("live", 0);

export const openSportPrematchTab = () => openSportHalf("prematch", 1);

function openSportHalf(ownTab: MainTab, index: number) {
  openSport(ownTab);
  navigationValues.setValue("sportIndex", { index });
}

/** On sites without such a tab, sport opens as a page. */
function openSport(tab: MainTab) {
  if (!openMainTab(tab)) openPage("SportPage");
}

export function openCasinoSlotsTab() {
  openCasino("casino");
  navigationValues.setValue("casinoIndex", { index: 0 });
}

export function openCasinoLiveTab() {
  openCasino("liveCasino");
  navigationValues.setValue("casinoIndex", { index: 1 });
}

/** On sites without such a tab, the casino opens as a page, if there is one. */
function openCasino(tab: MainTab) {
  if (!openMainTab(tab) && hasCasinoLobby()) openPage("CasinoPage");
}

export function openCasinoSlotsCategoryTab(categoryId: number) {
  openCasinoSlotsTab();
  navigationValues.setValue("casinoSlotsTabBarIndex", { id: categoryId });
}
