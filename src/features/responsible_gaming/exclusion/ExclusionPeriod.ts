import {
  type LimitPeriod,
  type LimitPeriodOptions,
  minutesOf,
  timeUnits,
} from "@/core/config/limitPeriods";

/** The length of a self-exclusion. */
export interface ExclusionPeriod extends LimitPeriod {
  /** The backend's code for exclusions of exactly this length, if it has one. */
  readonly exclusionType?: number;
}

/**
 * The periods to which the site's configuration gives an exclusion type. If there are none, its usual
 * periods.
 */
export function readTypedPeriods(options: LimitPeriodOptions): readonly ExclusionPeriod[] {
  const { periods, choices = [] } = options;
  if (choices.length === 0) return periods;
  return choices.map(({ period, exclusionType }) => {
    // Sites may leave out the amount of an endless period.
    const amount = period.unit === "infinite" ? 1 : period.amount;
    return { ...period, amount, exclusionType };
  });
}

/** A number of days that the player has typed: from 1 to 365. */
export function readTypedDays(text: string): ExclusionPeriod | undefined {
  const amount = /^\d+$/.test(text) ? Number(text) : 0;
  return amount >= 1 && amount <= 365 ? { unit: "days", amount } : undefined;
}

/** Exclusions that are confirmed by SMS code can only last whole days. */
export const isWholeDays = (period: LimitPeriod): boolean =>
  minutesOf(period) % timeUnits.days.minutes === 0;

/** An endless exclusion is presented to players as closing their account. */
export const isForGood = (period: LimitPeriod): boolean =>
  minutesOf(period) >= timeUnits.infinite.minutes;
