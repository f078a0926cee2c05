import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Item } from "../../ItemStore";
import type { PlacedBet } from "../../Player";
import type { FoundBonus } from "./bonuses";

export interface Outcome {
  readonly event: Item;
  readonly market: Item;
  readonly game: Item;
  /** -1 while it's unknown: for the starting price, and in forecasts. */
  readonly price: number;
}

/** A placed bet that is replaced by the new one. Its cash-out value pays a part of the new stake. */
export interface ReplacedBet {
  readonly bet: PlacedBet;
  readonly worth: number;
}

/** A checked order, ready to be placed. */
export interface Bet {
  readonly order: JsonObject;
  readonly type: number;
  readonly outcomes: readonly Outcome[];
  /** The whole stake, whether paid by the player, a bonus or a replaced bet. */
  readonly stake: number;
  /** Amount taken from the balance: twice the stake for an each-way bet, 0 for a free bet. */
  readonly cost: number;
  /** The profile's field with the balance that pays. */
  readonly purse: string;
  readonly bonus?: FoundBonus;
  readonly replaced?: ReplacedBet;
}
