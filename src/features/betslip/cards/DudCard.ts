import { Decimal } from "decimal.js";
import type { DudType } from "@/core/config/couponTabs";
import { readAmount } from "@/core/formats/readAmount";
import { generateUuidV4 } from "@/core/platform/generateUuidV4";
import type { BetslipSelection } from "../BetslipSelection";
import type { EditDudState } from "../EditedBet";
import { chosenBonusItem, isSwitchOn, type SwitcherParameterModel } from "./switchers";

/** Why something can't be bet on as it is: a text key with its arguments. An empty key says nothing. */
export interface Problem {
  readonly key: string;
  readonly arguments?: Readonly<Record<string, string>>;
  /** Where the text tells how much money there is: another one, for players who hide theirs. */
  readonly discreetKey?: string;
}

/** A multiple that the backend has put together, and what it wins on top. */
export interface PredefinedMultiple {
  readonly id: string;
  readonly name?: string;
  readonly bonusPercent: Decimal;
  /** Of the profit; otherwise of all that it pays. */
  readonly isBonusOnProfit: boolean;
}

/**
 * One bet that the slip offers, with what the player has entered for it. To change one, give
 * `betslip.cards.replaceCard` a copy: it checks it anew.
 */
export interface DudCard {
  readonly id: string;
  readonly type: DudType;
  /** With the prices of this moment. Those that can't be combined are marked. */
  readonly selections: readonly BetslipSelection[];
  /** How many outcomes the smallest and the largest combination holds. */
  readonly minSize: number;
  readonly maxSize: number;
  /** How many combinations there are. Each costs the stake. */
  readonly betCount: number;
  /** As the player typed it. */
  readonly stake: string;
  readonly switchers: readonly SwitcherParameterModel[];
  /** The prices that the player asks for, as typed, by event. */
  readonly counterOffers: ReadonlyMap<number, string>;
  /** What the bet builder pays for all outcomes of a game together, by game; none until it says so. */
  readonly matchOdds: ReadonlyMap<number, Decimal | undefined>;
  /** What all outcomes pay together, once it's placed: prices may have moved since the tap. */
  readonly placedOdds?: Decimal;
  /** The bookmaker looks at it before it's accepted. */
  readonly isSuperDud: boolean;
  /** The placed bet that this one replaces. What it's worth is staked anew; `stake` comes on top. */
  readonly edited?: EditDudState;
  readonly predefinedMultiple?: PredefinedMultiple;
  readonly selectionsProblem?: Problem;
  /** None while no stake is entered. */
  readonly stakeProblem?: Problem;
}

const nothing = new Decimal(0);
const noOffers: DudCard["counterOffers"] = new Map();
export const noMatchOdds: DudCard["matchOdds"] = new Map();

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
    counterOffers: noOffers,
    matchOdds: noMatchOdds,
    isSuperDud: false,
  };
}

/** What all its combinations are staked with: the free bet, if it uses one. */
export function totalStake(card: DudCard): Decimal {
  const bonus = chosenBonusItem(card);
  if (bonus?.switcher === "freeDudSwitcher") return bonus.amount;
  return readAmount(card.stake)?.times(card.betCount) ?? nothing;
}

/** What it takes from a balance. Each way is two bets: on the win, and on a place. */
export function amountToPay(card: DudCard): Decimal {
  if (isSwitchOn(card, "freeDudSwitcher")) return nothing;
  return totalStake(card).times(isSwitchOn(card, "eachWaySwitcher") ? 2 : 1);
}

/** Whether it can be placed as it is. What an edited bet is worth will do for a stake. */
export const isCardValid = (card: DudCard): boolean =>
  !card.selectionsProblem &&
  !card.stakeProblem &&
  (totalStake(card).gt(0) || (card.edited?.cashOutAmount.gt(0) ?? false));

/** It has a price of the bet builder's. Such bets know no bonus: the main balance pays for them. */
export const isBuilt = ({ matchOdds }: DudCard): boolean => matchOdds.size > 0;

/** The bet builder has yet to say what some of its outcomes pay together. */
export const awaitsOdds = ({ matchOdds }: DudCard): boolean =>
  [...matchOdds.values()].includes(undefined);

/** The card with these switchers. Prices are only asked for while that is switched on. */
export function withSwitchers(card: DudCard, switchers: DudCard["switchers"]): DudCard {
  if (switchers === card.switchers) return card;
  const isAsking = isSwitchOn({ switchers }, "counterOfferSwitcher");
  return { ...card, switchers, counterOffers: isAsking ? card.counterOffers : noOffers };
}
