/*
 * Reads how many minutes the player has left per period from a backend answer. Unlike the limits
 * themselves, these amounts are only shown, so a missing one is left unknown.
 */
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { readLenient } from "@/core/parsing/readLenient";
import { at, decimal, optional, type Schema } from "@/core/parsing/schemas";
import type { SessionLimitPeriodType } from "./SessionDurationLimits";

/** Minutes left for each period; missing if unknown. */
export type SessionTimeLeft = Readonly<Partial<Record<SessionLimitPeriodType, number>>>;

/**
 * A remaining time of 0 stays 0, as `?.` skips only a missing amount.
 */
const minutes: Schema<number | undefined> = (raw, path) =>
  optional(decimal())(raw, path)?.toNumber();

const fields = {
  daily: at("RemainingDailyDuration", minutes),
  weekly: at("RemainingWeeklyDuration", minutes),
  monthly: at("RemainingMonthlyDuration", minutes),
};

export const readSessionTimeLeft = (answer: CustomCorvexAnswer): SessionTimeLeft =>
  readLenient(fields, readJsonPath(answer, ["details"], "object") ?? {}, "time left");
