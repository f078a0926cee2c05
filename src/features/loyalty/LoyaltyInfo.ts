import type { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { at, decimal, group, integer, list, text, type ValueOf } from "@/core/parsing/kinds";
import { listOfReadable } from "@/core/parsing/readEach";
import { currentCurrency } from "@/core/session/currentCurrency";
import { parseBackendStatusLevels } from "./LoyaltyStatusLevel";

const fields = {
  earnedPoints: at("LoyaltyEarnedPoints", decimal()), // since the player joined
  lastEarnedPoints: at("LoyaltyLastEarnedPoints", decimal()), // in this month
  minExchangePoints: at("LoyaltyMinExchangePoints", integer()),
  maxExchangePoints: at("LoyaltyMaxExchangePoints", integer()),
  pointUsagePeriod: at("LoyaltyPointUsagePeriod", integer()), // in days
  levels: at("LoyaltyLevels", parseBackendStatusLevels),
};

const readInfo = group({
  ...fields,
  rates: at(
    "LoyaltyRates",
    listOfReadable(
      list({ currency: at("CurrencyId", text()), conversionRate: at("ConversionRate", decimal()) }),
    ),
  ),
});

/** How far the player has come, and what points are worth. */
export interface LoyaltyInfo extends ValueOf<typeof fields> {
  /** So many points bring one unit of the player's money. None where its currency has no rate. */
  readonly rate?: Decimal;
}

export function parseLoyaltyInfo({ data }: Pick<CustomCorvexAnswer, "data">): LoyaltyInfo {
  const { rates, ...info } = readInfo(data.details, "loyalty info");
  const rate = rates.find(({ currency }) => currency === currentCurrency())?.conversionRate;
  return { ...info, rate: rate?.greaterThan(0) ? rate : undefined };
}
