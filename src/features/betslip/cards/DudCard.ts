import { Decimal } from "decimal.js";
import type { DudType } from "@/core/config/couponTabs";
import { readAmount } from "@/core/formats/readAmount";
import { generateUuidV4 } from "@/core/platform/generateUuidV4";
import type { BetslipSelection } from "../BetslipSelection";
import type { EditDudState } from "../EditedBet";
import { chosenBonusItem, isSwitchOn, type SwitcherParameterModel } from "./switchers";

/** Why something can't be bet on: a text key with its arguments. With an empty key, no text is shown. */
export interface Problem {
  readonly key: string;
  readonly arguments?: Readonly<Record<string, string>>;
  /** Replaces `key` for players who hide their balance, if that text contains it. */
  readonly discreetKey?: string;
}

/** A ready-made multiple from the backend, with its bonus. */
export interface PredefinedMultiple {
  readonly id: string;
  readonly name?: string;
  readonly bonusPercent: Decimal;
  /** Whether the bonus is a share of the profit; otherwise of the total payout. */
  readonly isBonusOnProfit: boolean;
}

/**
 * One bet that the slip offers, with what the player has entered for it. To change it, pass a copy to
 * `betslip.cards.replaceCard`, which checks it again.
 */
export interface DudCard {
  readonly id: string;
  readonly type: DudType;
  /** With current prices. Those that can't be combined are marked. */
  readonly selections: readonly BetslipSelection[];
  /** How many outcomes the smallest and the largest combination holds. */
  readonly minSize: number;
  readonly maxSize: number;
  /** How many combinations there are. Each costs the stake. */
  readonly betCount: number;
  /** As the player typed it. */
  readonly stake: string;
  readonly switchers: readonly SwitcherParameterModel[];
  /** The prices that the player asks for, as typed, by the outcome's id. */
  readonly counterOffers: ReadonlyMap<number, string>;
  /** The bet builder's combined price by game; `undefined` while it's loading. */
  readonly matchOdds: ReadonlyMap<number, Decimal | undefined>;
  /** The total price of a placed bet: prices may have moved since the tap. */
  readonly placedOdds?: Decimal;
  /** The bookmaker looks at it before it's accepted. */
  readonly isSuperDud: boolean;
  /**
   * The placed bet that this one replaces. Its cash-out value is staked again, and `stake` is added to
   * it.
   */
  readonly edited?: EditDudState;
  readonly predefinedMultiple?: PredefinedMultiple;
  readonly selectionsProblem?: Problem;
  /** Missing while the stake is empty. */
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

/** The stake on all combinations together; with a free bet, its amount. */
export function totalStake(card: DudCard): Decimal {
  const bonus = chosenBonusItem(card);
  if (bonus?.switcher === "freeDudSwitcher") return bonus.amount;
  return readAmount(card.stake)?.times(card.betCount) ?? nothing;
}

/**
 * What the bet takes from a balance. Each way is two bets, on the win and on a place, so it costs
 * double.
 */
export function amountToPay(card: DudCard): Decimal {
  if (isSwitchOn(card, "freeDudSwitcher")) return nothing;
  return totalStake(card).times(isSwitchOn(card, "eachWaySwitcher") ? 2 : 1);
}

/** Whether the card can be placed as it is. The value of an edited bet counts as a stake. */
export const isCardValid = (card: DudCard): boolean =>
  !card.selectionsProblem &&
  !card.stakeProblem &&
  (totalStake(card).gt(0) || (card.edited?.cashOutAmount.gt(0) ?? false));

/**
 * Whether the card has a combined price from the bet builder. Such bets allow no bonus, and are paid
 * from the main balance.
 */
export const isBuilt = ({ matchOdds }: DudCard): boolean => matchOdds.size > 0;

/** Whether a combined price of the bet builder is still loading. */
export const awaitsOdds = ({ matchOdds }: DudCard): boolean =>
  [...matchOdds.values()].includes(undefined);

/**
 * Returns the card with these switchers. If the one for counter offers is off, the prices that the
 * player has asked for are removed.
 */
export function withSwitchers(card: DudCard, switchers: DudCard["switchers"]): DudCard {
  if (switchers === card.switchers) return card;
  const isAsking = isSwitchOn({ switchers }, "counterOfferSwitcher");
  return { ...card, switchers, counterOffers: isAsking ? card.counterOffers : noOffers };
}
