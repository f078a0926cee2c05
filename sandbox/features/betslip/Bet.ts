import type { JsonMap } from "../../../src/core/backend/protocol";
import type { Item } from "../../ItemStore";
import type { FoundBonus } from "./bonuses";

/** An outcome with all that it lies in. */
export interface Outcome {
  readonly event: Item;
  readonly market: Item;
  readonly game: Item;
  /** -1 until the race starts that makes it. */
  readonly price: number;
}

/** An order that can be carried out. */
export interface Bet {
  readonly order: JsonMap;
  readonly type: number;
  readonly outcomes: readonly Outcome[];
  readonly stake: number;
  /** What it takes from the purse. Each way stakes twice, a free bet costs nothing. */
  readonly cost: number;
  /** The profile's field that pays. */
  readonly purse: string;
  readonly bonus?: FoundBonus;
}
