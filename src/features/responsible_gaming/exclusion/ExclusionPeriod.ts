import {
  type LimitPeriod,
  type LimitPeriodOptions,
  minutesOf,
  timeUnits,
} from "@/core/config/limitPeriods";

/** For how long players shut themselves out. */
export interface ExclusionPeriod extends LimitPeriod {
  /** The backend's own code for a break of this length. */
  readonly exclusionType?: number;
}

/** Those that each ask the backend for something else; the usual ones where the site has none. */
export function readTypedPeriods(options: LimitPeriodOptions): readonly ExclusionPeriod[] {
  const { periods, choices = [] } = options;
  if (choices.length === 0) return periods;
  return choices.map(({ period, exclusionType }) => {
    // Of what never ends, sites needn't say how much there is.
    const amount = period.unit === "infinite" ? 1 : period.amount;
    return { ...period, amount, exclusionType };
  });
}

/** A number of days that the player has typed: from 1 to 365. */
export function readTypedDays(text: string): ExclusionPeriod | undefined {
  const amount = /^\d+$/.test(text) ? Number(text) : 0;
  return amount >= 1 && amount <= 365 ? { unit: "days", amount } : undefined;
}

/** Where a code proves the order, the backend counts whole days. */
export const isWholeDays = (period: LimitPeriod): boolean =>
  minutesOf(period) % timeUnits.days.minutes === 0;

/** To players, what never ends isn't a break: their account is closed. */
export const isForGood = (period: LimitPeriod): boolean =>
  minutesOf(period) >= timeUnits.infinite.minutes;
