import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** Tabs and selections that any part of the app can set. The main tabs have `MainTabsService`. */
export type NavigationValueNotifierType =
  | "betslipIndex"
  | "bonusRequestScreenIndex"
  | "casinoIndex"
  | "casinoLiveTabBarIndex"
  | "casinoSlotsTabBarIndex"
  | "documentsIndex"
  | "eLiveIndex"
  | "ePrematchIndex"
  | "eSportIndex"
  | "eTodayIndex"
  | "extendedLoyaltyIndex"
  | "favoriteIndex"
  | "freeSpinsScreenIndex"
  | "investBookCountryIndex"
  | "lastBigWinIndex"
  | "lastBigWinPeriodIndex"
  | "liveCalendarIndex"
  | "liveIndex"
  | "nftRewardsIndex"
  | "prematchIndex"
  | "promotionsScreenIndex"
  | "racingIndex"
  | "rica"
  | "searchSportIndex"
  | "sportIndex"
  | "stakeAndEarnScreenIndex"
  | "tournamentsScreenIndex"
  | "tvGamesIndex"
  | "walletIndex";

/** The selected tab: by its index, by the id of its content, or by a name from a link. */
export interface NavigationValue {
  readonly index?: number;
  readonly id?: number | string;
  readonly key?: string;
}

const nothing: NavigationValue = {};

/** Which tabs the pages show. To switch a tab of another page, set its value here. */
export class NavigationValues extends ChangeNotifier {
  private readonly values = new Map<NavigationValueNotifierType, NavigationValue>();

  /** Returns the same object until the value changes. */
  read(type: NavigationValueNotifierType): NavigationValue {
    return this.values.get(type) ?? nothing;
  }

  /** Notifies only if the value differs. */
  setValue(type: NavigationValueNotifierType, value: NavigationValue = nothing) {
    const { index, id, key } = this.read(type);
    if (index === value.index && id === value.id && key === value.key) return;
    this.values.set(type, value);
    this.notify();
  }

  selectCasinoLiveTab(index: number) {
    this.setValue("casinoLiveTabBarIndex", { index });
  }

  reset() {
    this.values.clear();
    this.notify();
  }
}

export const navigationValues = new NavigationValues();
