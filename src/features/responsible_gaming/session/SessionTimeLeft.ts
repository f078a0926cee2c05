import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { at, decimal, type Kind, optional } from "@/core/parsing/kinds";
import { readEach } from "@/core/parsing/readEach";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import type { SessionLimitPeriodType } from "./SessionDurationLimits";

/** How many minutes of each limit are left, where anybody knows. */
export type SessionTimeLeft = Readonly<Partial<Record<SessionLimitPeriodType, number>>>;

const minutes: Kind<number | undefined> = (found, path) =>
  optional(decimal())(found, path)?.toNumber();

const fields = {
  daily: at("RemainingDailyDuration", minutes),
  weekly: at("RemainingWeeklyDuration", minutes),
  monthly: at("RemainingMonthlyDuration", minutes),
};

export const readSessionTimeLeft = (answer: CustomCorvexAnswer): SessionTimeLeft =>
  readEach(fields, readJsonPath(answer, ["details"], "map") ?? {}, "time left");
