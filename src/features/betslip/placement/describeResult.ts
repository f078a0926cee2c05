import { Decimal } from "decimal.js";
import { dudTypes } from "@/core/bets/dudTypes";
import type { AlertOptions } from "@/core/feedback/showAlert";
import { formatMoney } from "@/core/formats/formatMoney";
import type { OddsFormatter } from "@/core/formats/OddsFormatter";
import { translate } from "@/core/localization/translate";
import type { BetslipController } from "../BetslipController";
import { selectionOdds } from "../BetslipSelection";
import { type DudCard, totalStake } from "../cards/DudCard";
import { isSwitchOn } from "../cards/switchers";
import { formatTotalOdds, hasOnePrice } from "../cards/totalOdds";
import type { Dud } from "./readPlacedBets";

/** Whether the bookmaker has yet to decide on a price or a stake. */
export const isUnderReview = (cards: readonly DudCard[]): boolean =>
  cards.some((card) => card.isSuperDud || isSwitchOn(card, "counterOfferSwitcher"));

/** The content of the alert after placing: the possible win, and below it the bets and their stake. */
export function describeResult(
  cards: readonly DudCard[],
  bets: readonly Dud[],
  { money, picks }: Pick<BetslipController, "money" | "picks">,
  odds: OddsFormatter,
): Pick<AlertOptions, "result" | "subtitle"> {
  const placed = cards.map((card) => asPlaced(card, bets));
  const isWinKnown = placed.every((card) => hasTakenOdds(card) || hasSamePrices(card, picks));
  // Bonuses depend on the price of each outcome, but the answer only has the total price: so current
  // ones are used.
  const current = placed.map((card) => ({
    ...card,
    selections: card.selections.map((one) => picks.find(one.eventId) ?? one),
  }));
  const win = isWinKnown ? money.countPossibleWin(current) : undefined;
  const stakes = placed.map((card) => money.count(card).totalStake);
  const stake = formatMoney(Decimal.sum(...stakes));
  const [card, ...others] = placed;
  return {
    result: {
      outcome: isUnderReview(cards) ? "pending" : "done",
      amount: win && {
        caption: translate(win.isTaxed ? "TAXED_FINAL_PAYOUT" : "SHARE_DUD.POSSIBLE_WIN"),
        text: formatMoney(win.amount),
      },
    },
    subtitle:
      card && others.length === 0
        ? describeBet(card, stake, odds)
        : translate("COUPON.DUD_SUCCESS.SEVERAL", { count: String(placed.length), stake }),
  };
}

/**
 * The card with the values from the answer: price and value of the replaced bet may have changed since
 * the tap.
 */
function asPlaced(card: DudCard, bets: readonly Dud[]): DudCard {
  const { type, selections, edited } = card;
  const bet = bets.find(
    ({ type: code, eventIds }) =>
      code === dudTypes[type].code &&
      eventIds.length === selections.length &&
      selections.every(({ eventId }) => eventIds.includes(eventId)),
  );
  if (!bet) return card;
  const worth = new Decimal(bet.amount).minus(totalStake(card));
  return {
    ...card,
    placedOdds: hasOnePrice(card) ? bet.odds : undefined,
    edited: edited && worth.gt(0) ? { ...edited, cashOutAmount: worth } : edited,
  };
}

/** Whether the answer holds the bet's price. It has none for places, nor for single combinations. */
const hasTakenOdds = (card: DudCard): boolean =>
  card.placedOdds !== undefined && !isSwitchOn(card, "eachWaySwitcher");

/**
 * Whether the outcomes still have the prices of the tap. If not, the bet may have been accepted at
 * others.
 */
const hasSamePrices = ({ selections }: DudCard, picks: BetslipController["picks"]): boolean =>
  selections.every((selection) => {
    const current = picks.find(selection.eventId);
    const odds = current && selectionOdds(current);
    return odds !== undefined && selectionOdds(selection)?.eq(odds) === true;
  });

function describeBet(card: DudCard, stake: string, odds: OddsFormatter): string {
  const { type, minSize } = card;
  const name = translate(dudTypes[type].title, { size: String(minSize) });
  const price = hasOnePrice(card) ? formatTotalOdds(card, odds) : "";
  return price
    ? translate("COUPON.DUD_SUCCESS.ONE", { name, stake, odds: price })
    : `${name}, ${stake}`;
}
