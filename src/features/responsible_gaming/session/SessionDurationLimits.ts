import type { JsonObject } from "@/core/backend/protocol";
import { at, decimal, object, type Schema } from "@/core/parsing/schemas";
import type { limitPeriods } from "../limits/limitRules";

export type SessionLimitPeriodType = (typeof limitPeriods)[number];

/** The player's own limits on playing time, in minutes; 0: no limit. */
export type SessionDurationLimits = Readonly<Record<SessionLimitPeriodType, number>>;

const minutes: Schema<number> = (raw, path) => decimal()(raw, path).toNumber();

const read = object({
  daily: at("DailyDuration", minutes),
  weekly: at("WeeklyDuration", minutes),
  monthly: at("MonthlyDuration", minutes),
});

/** Throws if one is invalid: it would look like no limit, and the next change would remove it. */
export const parseSessionDurationLimits = (details: JsonObject): SessionDurationLimits =>
  read(details, "details");
