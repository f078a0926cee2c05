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

/** What the card pays if all outcomes win, before bonuses. `undefined` while a price is unknown. */
export function computePotentialWin(card: DudCard, netStake: Decimal): Decimal | undefined {
  const returned = sumReturns(card)?.times(netStake);
  if (!returned) return undefined;
  const bonus = chosenBonusItem(card);
  const isFree = bonus?.switcher === "freeDudSwitcher";
  const isBonusMoney = isSwitchOn(card, "bonusMoneySwitcher");
  // With a free bet or bonus money, the player gets the profit alone: the stake wasn't theirs.
  const own = isFree || isBonusMoney ? returned.minus(netStake) : returned;
  const win = lowest(
    own,
    isFree ? bonus.maxPayout : noLimit,
    isBonusMoney ? partnerConfig().maxPayout : noLimit,
  );
  const isMultiple = dudTypes[card.type].code === multiple.code;
  return isMultiple ? roundMultipleWin(win) : roundToWinDecimals(win);
}

/** The lowest of the amount and its limits. A limit of 0 means none. */
const lowest = (amount: Decimal, ...limits: readonly Decimal[]): Decimal =>
  PreciseDecimal.min(amount, ...limits.filter((limit) => limit.gt(0)));

/** The average return for each unit of the total stake. */
function sumReturns(card: DudCard): Decimal | undefined {
  const returns = combinationReturns(card);
  if (!returns) return undefined;
  const { code } = dudTypes[card.type];
  const hasHighestOdds = code === multiple.code || code === dudBuilder.code;
  const highestOdds = hasHighestOdds ? partnerConfig().maxOddForMultipleDud : noLimit;
  // A chain stakes the same money on one outcome after the other, so the stake is returned only once.
  const surplus = code === chain.code ? card.selections.length - 1 : 0;
  const ways = isSwitchOn(card, "eachWaySwitcher") ? [returns.win, returns.place] : [returns.win];
  const sum = ways.reduce(
    (sum, way) => sum.plus(lowest(way, highestOdds)).minus(surplus),
    new PreciseDecimal(0),
  );
  return sum.div(card.betCount * ways.length);
}

const roundToWinDecimals = (win: Decimal): Decimal => round(win, Decimal.ROUND_HALF_UP);

/** The partner's rounding method that allows rounding up. The brand must allow it, too. */
const upwardMethod = 1;

function roundMultipleWin(win: Decimal): Decimal {
  const mayRoundUp = partnerConfig().multiplePossiblewinRoundMethod === upwardMethod;
  const isRoundedUp = mayRoundUp && betslipValues.roundsMultipleWinsUp;
  return round(win, isRoundedUp ? Decimal.ROUND_UP : Decimal.ROUND_DOWN);
}

/**
 * Divisions by 3 leave an error in the last digits: rounded off first, so that 10 doesn't become 9.99.
 */
const decimalsThatCount = 50;

/**
 * The site's setting is for currencies with cents. Others, such as cryptocurrencies, have their own
 * number of decimals.
 */
const winDecimals = (): number =>
  countsInCents() ? siteConfig().bettingOptions.possibleWinDecimals : currencyDecimals();

const round = (win: Decimal, method: Decimal.Rounding): Decimal =>
  win
    .toDecimalPlaces(decimalsThatCount, Decimal.ROUND_HALF_UP)
    .toDecimalPlaces(winDecimals(), method);
