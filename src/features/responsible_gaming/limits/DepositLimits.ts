import type { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonObject } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { decimal, optional } from "@/core/parsing/schemas";

/** The player's own limits on deposits, stakes or losses, and how much of them is left. */
export interface DepositLimits {
  readonly single?: Decimal;
  readonly daily?: Decimal;
  readonly weekly?: Decimal;
  readonly monthly?: Decimal;
  readonly remainingSingle?: Decimal;
  readonly remainingDaily?: Decimal;
  readonly remainingWeekly?: Decimal;
  readonly remainingMonthly?: Decimal;
}

/** The backend's field names in limits of deposits, bets and losses. */
const keys: Readonly<Record<keyof DepositLimits, readonly string[]>> = {
  single: ["max_single_deposit", "CasinoMaxSingleDud", "SportMaxSingleDud"],
  daily: ["max_day_deposit", "CasinoMaxDailyDud", "SportMaxDailyDud", "DailyLoss"],
  weekly: ["max_week_deposit", "CasinoWeek", "SportMaxWeeklyDud", "WeeklyLoss"],
  monthly: ["max_month_deposit", "CasinoMonth", "SportMaxMonthlyDud", "MonthlyLoss"],
  remainingSingle: [
    "max_remaining_single_deposit",
    "CasinoMaxRemainingSingleDud",
    "SportMaxRemainingSingleDud",
  ],
  remainingDaily: [
    "max_remaining_daily_deposit",
    "CasinoMaxRemainingDailyDud",
    "SportMaxRemainingDailyDud",
    "RemainingDailyLoss",
  ],
  remainingWeekly: [
    "max_remaining_weekly_deposit",
    "CasinoWeekRemainingDud",
    "SportMaxRemainingWeeklyDud",
    "RemainingWeeklyLoss",
  ],
  remainingMonthly: [
    "max_remaining_monthly_deposit",
    "CasinoMonthRemainingDud",
    "SportMaxRemainingMonthlyDud",
    "RemainingMonthlyLoss",
  ],
};

const amount = optional(decimal());

/** A limit that can't be read makes the whole answer fail: nobody is shown a wrong one. */
export const readDepositLimits = (details: JsonObject): DepositLimits =>
  Object.fromEntries(
    Object.entries(keys).map(([field, names]) => {
      const key = names.find((name) => details[name] !== undefined && details[name] !== null);
      return [field, key && amount(details[key], key)];
    }),
  );

/** Reads an answer with the limits under "details". */
export const readLimitsAnswer = (answer: CustomCorvexAnswer): DepositLimits =>
  readDepositLimits(readJsonPath(answer, ["details"], "object") ?? {});
