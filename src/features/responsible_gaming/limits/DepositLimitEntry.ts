import type { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { readAmount } from "@/core/formats/readAmount";
import { type DepositLimitPeriod, depositLimitPeriods, limitPeriods } from "./limitRules";

/** A deposit limit that the player has changed, and the time from which it applies. */
export interface DepositLimitEntry {
  readonly period: DepositLimitPeriod;
  readonly amount: Decimal;
  /** In seconds since 1970. */
  readonly effectDate: number;
}

/** The latest time that a `Date` can hold, in seconds. */
const lastSecond = 8_640_000_000_000;

/** Returns `undefined` if a field is invalid. */
export function readDepositLimitEntry(raw: JsonObject): DepositLimitEntry | undefined {
  const type = readWhole(raw.PeriodType);
  const period = limitPeriods.find((name) => depositLimitPeriods[name] === type);
  const amount = readNumber(raw.Limit);
  const effectDate = readWhole(raw.EffectDate);
  const isDate = effectDate !== undefined && Math.abs(effectDate) <= lastSecond;
  return period && amount && isDate ? { period, amount, effectDate } : undefined;
}

export const isPending = ({ effectDate }: Pick<DepositLimitEntry, "effectDate">) =>
  Date.now() < effectDate * 1000;

const readNumber = (raw: Json | undefined) =>
  typeof raw === "number" || typeof raw === "string" ? readAmount(raw) : undefined;

function readWhole(raw: Json | undefined): number | undefined {
  const number = readNumber(raw);
  return number?.isInteger() ? number.toNumber() : undefined;
}
