import type { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { lenientList } from "@/core/parsing/readLenient";
import { at, decimal, type Infer, integer, list, object, text } from "@/core/parsing/schemas";
import { currentCurrency } from "@/core/session/currentCurrency";
import { parseBackendStatusLevels } from "./LoyaltyStatusLevel";

const fields = {
  earnedPoints: at("LoyaltyEarnedPoints", decimal()), // since the player joined
  lastEarnedPoints: at("LoyaltyLastEarnedPoints", decimal()), // in the current month
  minExchangePoints: at("LoyaltyMinExchangePoints", integer()),
  maxExchangePoints: at("LoyaltyMaxExchangePoints", integer()),
  pointUsagePeriod: at("LoyaltyPointUsagePeriod", integer()), // in days
  levels: at("LoyaltyLevels", parseBackendStatusLevels),
};

const readInfo = object({
  ...fields,
  rates: at(
    "LoyaltyRates",
    lenientList(
      list({ currency: at("CurrencyId", text()), conversionRate: at("ConversionRate", decimal()) }),
    ),
  ),
});

/** The player's progress in the loyalty programme, and the exchange rate of points. */
export interface LoyaltyInfo extends Infer<typeof fields> {
  /** How many points bring one unit of the player's currency; `undefined` if it has no rate. */
  readonly rate?: Decimal;
}

export function parseLoyaltyInfo({ data }: Pick<CustomCorvexAnswer, "data">): LoyaltyInfo {
  const { rates, ...info } = readInfo(data.details, "loyalty info");
  const rate = rates.find(({ currency }) => currency === currentCurrency())?.conversionRate;
  return { ...info, rate: rate?.greaterThan(0) ? rate : undefined };
}
