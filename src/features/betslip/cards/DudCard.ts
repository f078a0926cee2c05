import { Decimal } from "decimal.js";
import type { DudType } from "@/core/config/couponTabs";
import { readAmount } from "@/core/formats/readAmount";
import { generateUuidV4 } from "@/core/platform/generateUuidV4";
import type { BetslipSelection } from "../BetslipSelection";
import type { SwitcherParameterModel } from "./switchers";

/** Why something can't be bet on as it is: a text key with its arguments. An empty key says nothing. */
export interface Problem {
  readonly key: string;
  readonly arguments?: Readonly<Record<string, string>>;
}

/**
 * One bet that the slip offers, with what the player has entered for it. To change one, give
 * `betslip.cards.replaceCard` a copy: it checks it anew.
 */
export interface DudCard {
  readonly id: string;
  readonly type: DudType;
  /** With the prices of this moment. */
  readonly selections: readonly BetslipSelection[];
  /** How many outcomes the smallest and the largest combination holds. */
  readonly minSize: number;
  readonly maxSize: number;
  /** How many combinations there are. Each costs the stake. */
  readonly betCount: number;
  /** As the player typed it. */
  readonly stake: string;
  readonly switchers: readonly SwitcherParameterModel[];
  /** The bookmaker looks at it before it's accepted. */
  readonly isSuperDud: boolean;
  readonly selectionsProblem?: Problem;
  /** None while no stake is entered. */
  readonly stakeProblem?: Problem;
}

export function createCard(type: DudType, selections: readonly BetslipSelection[]): DudCard {
  return {
    id: generateUuidV4(),
    type,
    selections,
    minSize: 1,
    maxSize: 1,
    betCount: 1,
    stake: "",
    switchers: [],
    isSuperDud: false,
  };
}

/** What all its combinations cost together. */
export const totalStake = ({ stake, betCount }: DudCard): Decimal =>
  (readAmount(stake) ?? new Decimal(0)).times(betCount);

/** Whether it can be placed as it is. */
export const isCardValid = (card: DudCard): boolean =>
  !card.selectionsProblem && !card.stakeProblem && totalStake(card).gt(0);
