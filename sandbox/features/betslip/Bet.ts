import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Item } from "../../ItemStore";
import type { PlacedBet } from "../../Player";
import type { FoundBonus } from "./bonuses";

/** An outcome with all that it lies in. */
export interface Outcome {
  readonly event: Item;
  readonly market: Item;
  readonly game: Item;
  /** -1 until the race starts that makes it. */
  readonly price: number;
}

/** A placed bet that is changed into another one, and what it's worth: so much of the new stake. */
export interface ReplacedBet {
  readonly bet: PlacedBet;
  readonly worth: number;
}

/** An order that can be carried out. */
export interface Bet {
  readonly order: JsonObject;
  readonly type: number;
  readonly outcomes: readonly Outcome[];
  /** All that is at stake, whoever has paid for it. */
  readonly stake: number;
  /** What it takes from the purse. Each way stakes twice, a free bet costs nothing. */
  readonly cost: number;
  /** The profile's field that pays. */
  readonly purse: string;
  readonly bonus?: FoundBonus;
  readonly replaced?: ReplacedBet;
}
