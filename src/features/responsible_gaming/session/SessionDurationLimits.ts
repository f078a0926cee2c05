import type { JsonObject } from "@/core/backend/protocol";
import { at, decimal, object, type Schema } from "@/core/parsing/schemas";
import type { limitPeriods } from "../limits/limitRules";

export type SessionLimitPeriodType = (typeof limitPeriods)[number];

/** For how many minutes players let themselves play at most; 0: for as long as they like. */
export type SessionDurationLimits = Readonly<Record<SessionLimitPeriodType, number>>;

const minutes: Schema<number> = (raw, path) => decimal()(raw, path).toNumber();

const read = object({
  daily: at("DailyDuration", minutes),
  weekly: at("WeeklyDuration", minutes),
  monthly: at("MonthlyDuration", minutes),
});

/** Fails where one can't be read: it would pass for none, and be ended with the next change. */
export const parseSessionDurationLimits = (details: JsonObject): SessionDurationLimits =>
  read(details, "details");
