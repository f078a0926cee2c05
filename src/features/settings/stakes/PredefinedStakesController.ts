import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { readAmount } from "@/core/formats/readAmount";
import type { Preferences } from "@/core/platform/Preferences";
import { currentCurrency } from "@/core/session/currentCurrency";
import { isAccountKnown } from "@/core/session/isAccountKnown";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import {
  defaultStakes,
  isPossibleStake,
  noStakes,
  type PredefinedStakeAmounts,
  type StakePlace,
  stakePlaces,
} from "./PredefinedStakeAmounts";

const key = "PREDEFINED_COUPON_AMOUNTS";

/** Keeps the player's usual stakes, which every stake field offers, and lets them be changed. */
export class PredefinedStakesController extends ChangeNotifier {
  /** The stored amounts; while they are edited, what the player has typed. */
  amounts: PredefinedStakeAmounts = noStakes;
  isEditing = false;
  /** The currency of the amounts; empty until known. */
  currency = "";
  private isLoaded = false;

  constructor(private readonly preferences: Preferences) {
    super();
  }

  get isValid(): boolean {
    return stakePlaces.every((place) => isPossibleStake(this.amounts[place]));
  }

  /**
   * Reloads the stakes if the currency has changed, as with another player. While a login is being
   * restored (`isPlayerExpected`), the currency is unknown.
   */
  followCurrency(isPlayerExpected = false) {
    const currency = isPlayerExpected || !isAccountKnown() ? "" : currentCurrency();
    if (this.isLoaded && this.currency === currency) return;
    this.isLoaded = true;
    this.currency = currency;
    this.loadPredefinedStakes();
  }

  /** Goes back to what is stored: edits that weren't saved are gone. */
  loadPredefinedStakes() {
    this.show(this.readPredefinedStakeAmounts(), false);
  }

  togglePredefinedStakesEditing() {
    logAnalyticsEvent("dud_coupon_predefined_edit");
    this.show(this.readPredefinedStakeAmounts(), !this.isEditing);
  }

  setPredefinedStake(place: StakePlace, text: string) {
    this.show({ ...this.amounts, [place]: text }, this.isEditing);
  }

  savePredefinedAmounts() {
    // The player may type "5." or "5.00", but the button says "5".
    const write = (place: StakePlace) => readAmount(this.amounts[place])?.toFixed() ?? "";
    this.preferences.saveObject(key, {
      firstValue: write("firstValue"),
      secondValue: write("secondValue"),
      thirdValue: write("thirdValue"),
    });
    this.loadPredefinedStakes();
  }

  private readPredefinedStakeAmounts(): PredefinedStakeAmounts {
    if (!this.preferences.has(key)) return defaultStakes(this.currency);
    const stored = this.preferences.readObject(key);
    const read = (place: StakePlace) => {
      const text = stored[place];
      return typeof text === "string" ? text : "";
    };
    return {
      firstValue: read("firstValue"),
      secondValue: read("secondValue"),
      thirdValue: read("thirdValue"),
    };
  }

  private show(amounts: PredefinedStakeAmounts, isEditing: boolean) {
    this.amounts = amounts;
    this.isEditing = isEditing;
    this.notify();
  }
}
