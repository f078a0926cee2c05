import { Decimal } from "decimal.js";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { dudTypes } from "@/core/bets/dudTypes";
import { betslipValues } from "@/core/brand/betslipValues";
import { siteConfig } from "@/core/config/siteConfig";
import { countsInCents, currencyDecimals } from "@/core/formats/currencyDecimals";
import { combinationReturns } from "../cards/combinationReturns";
import type { DudCard } from "../cards/DudCard";
import { chosenBonusItem, isSwitchOn } from "../cards/switchers";
import { PreciseDecimal } from "./PreciseDecimal";

const { multiple, chain, dudBuilder } = dudTypes;

const noLimit = new Decimal(0);

/** What the card pays if all its outcomes win, before bonuses. Nothing while one has no price. */
export function computePotentialWin(card: DudCard, netStake: Decimal): Decimal | undefined {
  const returned = sumReturns(card)?.times(netStake);
  if (!returned) return undefined;
  const bonus = chosenBonusItem(card);
  const isFree = bonus?.switcher === "freeDudSwitcher";
  const isBonusMoney = isSwitchOn(card, "bonusMoneySwitcher");
  // A stake that wasn't the player's own money stays with the bookmaker.
  const own = isFree || isBonusMoney ? returned.minus(netStake) : returned;
  const win = lowest(
    own,
    isFree ? bonus.maxPayout : noLimit,
    isBonusMoney ? partnerConfig().maxPayout : noLimit,
  );
  const isMultiple = dudTypes[card.type].code === multiple.code;
  return isMultiple ? roundMultipleWin(win) : roundToWinDecimals(win);
}

/** A limit of 0 is none. */
const lowest = (amount: Decimal, ...limits: readonly Decimal[]): Decimal =>
  PreciseDecimal.min(amount, ...limits.filter((limit) => limit.gt(0)));

/** What each unit of the stake brings, whichever way and on whichever combination it was put. */
function sumReturns(card: DudCard): Decimal | undefined {
  const returns = combinationReturns(card);
  if (!returns) return undefined;
  const { code } = dudTypes[card.type];
  const hasHighestOdds = code === multiple.code || code === dudBuilder.code;
  const highestOdds = hasHighestOdds ? partnerConfig().maxOddForMultipleDud : noLimit;
  // A chain has one stake, which goes from outcome to outcome: it comes back once.
  const surplus = code === chain.code ? card.selections.length - 1 : 0;
  const ways = isSwitchOn(card, "eachWaySwitcher") ? [returns.win, returns.place] : [returns.win];
  const sum = ways.reduce(
    (sum, way) => sum.plus(lowest(way, highestOdds)).minus(surplus),
    new PreciseDecimal(0),
  );
  return sum.div(card.betCount * ways.length);
}

const roundToWinDecimals = (win: Decimal): Decimal => round(win, Decimal.ROUND_HALF_UP);

/** The partner's method that may round up, where a brand does. */
const upwardMethod = 1;

function roundMultipleWin(win: Decimal): Decimal {
  const mayRoundUp = partnerConfig().multiplePossiblewinRoundMethod === upwardMethod;
  const isRoundedUp = mayRoundUp && betslipValues.roundsMultipleWinsUp;
  return round(win, isRoundedUp ? Decimal.ROUND_UP : Decimal.ROUND_DOWN);
}

/** Thirds have no end. What they leave after so many digits must not turn 10 into 9.99. */
const decimalsThatCount = 50;

/** The site tells it for currencies with cents: a coin has its own. */
const winDecimals = (): number =>
  countsInCents() ? siteConfig().bettingOptions.possibleWinDecimals : currencyDecimals();

const round = (win: Decimal, method: Decimal.Rounding): Decimal =>
  win
    .toDecimalPlaces(decimalsThatCount, Decimal.ROUND_HALF_UP)
    .toDecimalPlaces(winDecimals(), method);
