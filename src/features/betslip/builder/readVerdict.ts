import { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isMap } from "@/core/parsing/isMap";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asNumber, asWhole } from "@/core/parsing/singleValues";

/** What the backend says of outcomes that shall go together. */
export interface Verdict {
  /** 0: they don't. */
  readonly odds: Decimal;
  /** Those that keep the others from it. */
  readonly rejectedIds: readonly number[];
}

/** Nothing where the answer says neither yes nor no. */
export function readVerdict(answer: CustomCorvexAnswer): Verdict | undefined {
  const result = readJsonPath(answer, ["result"], "any") ?? 0;
  if (asNumber(result) !== 0) return undefined;
  const listOf = (name: string) => readJsonPath(answer, ["details", name], "list") ?? [];
  const rejectedIds = listOf("RejectedIds").flatMap((id) => asWhole(id) ?? []);
  const [match] = listOf("OddsPerMatch");
  const ofMatch = isMap(match) ? asNumber(match.Odd) : undefined;
  const odds = ofMatch ?? readJsonPath(answer, ["details", "TotalOdd"], "number");
  if (odds !== undefined) return { odds: new Decimal(odds), rejectedIds };
  return rejectedIds.length > 0 ? { odds: new Decimal(0), rejectedIds } : undefined;
}
