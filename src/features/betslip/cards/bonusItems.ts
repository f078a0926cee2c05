import type { Decimal } from "decimal.js";
import type { Problem } from "./DudCard";

interface Bonus {
  readonly id: number;
  /** Seconds since the epoch. */
  readonly expirationDate: number;
  /** The codes of the kinds of bet that it's for; none: all kinds. */
  readonly dudTypes: readonly number[];
  /** What it pays or boosts at most, for the player to read. */
  readonly limitText?: Problem;
}

/** A bet that the bookmaker pays for. */
export interface FreeDudItemModel extends Bonus {
  readonly switcher: "freeDudSwitcher";
  readonly amount: Decimal;
  /** 0: no limit. */
  readonly maxPayout: Decimal;
}

/** So many percent more of what a bet wins. */
export interface ProfitBoosterItemModel extends Bonus {
  readonly switcher: "profitBoosterSwitcher";
  readonly amountPercent: Decimal;
  /** The largest stake that it boosts. 0: no limit. */
  readonly maxDudAmount: Decimal;
}

/** What the backend offers for a card: the player may use one. */
export type BonusItem = FreeDudItemModel | ProfitBoosterItemModel;
