import type { Json } from "@/core/backend/protocol";
import {
  at,
  decimal,
  integer,
  list,
  object,
  required,
  type Schema,
  schemaError,
} from "@/core/parsing/schemas";
import type { SessionTimeLeft } from "./SessionTimeLeft";

/** The provider's codes for the periods, in order. */
const periods = ["none", "daily", "weekly", "monthly", "yearly"] as const;

type ActivityPeriod = (typeof periods)[number];

const id = required(integer());

const period: Schema<ActivityPeriod> = (raw, path) => {
  const name = periods[id(raw, path)];
  if (!name) throw schemaError(path, "a known period");
  return name;
};

/** How many minutes the player may play in a period, and has played already. */
const readEntries = list(
  object({
    playerId: at("PlayerId", id),
    period: at("PeriodType", period),
    allowed: at("Duration", decimal()),
    played: at("CurrentDuration", decimal()),
  }),
);

/** Throws if any entry is invalid. If a period occurs twice, the first entry counts. */
export function readPlayerActivity(raw: Json | undefined): SessionTimeLeft {
  const entries = readEntries(raw, "Result");
  const leftOf = (wanted: ActivityPeriod) => {
    const entry = entries.find(({ period }) => period === wanted);
    return entry?.allowed.minus(entry.played).toNumber();
  };
  return { daily: leftOf("daily"), weekly: leftOf("weekly"), monthly: leftOf("monthly") };
}
