import type { Decimal } from "decimal.js";
import type { Problem } from "./DudCard";

interface Bonus {
  readonly id: number;
  /** Seconds since the epoch. */
  readonly expirationDate: number;
  /** Codes of the kinds of bet that it can be used for. Empty: all kinds. */
  readonly dudTypes: readonly number[];
  /** The highest payout or stake that it applies to, as a text for the player. */
  readonly limitText?: Problem;
}

/** A bet that the bookmaker pays for. */
export interface FreeDudItemModel extends Bonus {
  readonly switcher: "freeDudSwitcher";
  readonly amount: Decimal;
  /** 0: no limit. */
  readonly maxPayout: Decimal;
}

/** Adds a percentage to what a bet wins. */
export interface ProfitBoosterItemModel extends Bonus {
  readonly switcher: "profitBoosterSwitcher";
  readonly amountPercent: Decimal;
  /** The largest stake that it boosts. 0: no limit. */
  readonly maxDudAmount: Decimal;
}

/**
 * A free bet or profit boost that the backend offers for a card. The player can use one for each card.
 */
export type BonusItem = FreeDudItemModel | ProfitBoosterItemModel;
