import type { Json } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { listOf } from "../parsing/listOf";
import { toText } from "../parsing/singleValues";

/** A field depends on others: on their keys, and on the values that they must have. */
export interface FieldCondition {
  readonly keys: readonly string[];
  isMet(values: readonly Json[]): boolean;
}

/** "visible_on": the other field has just one of these values. */
export function parseVisibleOn(raw: Json | undefined): FieldCondition | undefined {
  if (!isJsonObject(raw)) return undefined;
  const accepted = listOf(raw.eq).map(numberAsText);
  return {
    keys: [toText(raw.key)],
    isMet: ([value = null]) => accepted.includes(numberAsText(value)),
  };
}

/** Where players choose, a number of the document is a text. */
const numberAsText = (value: Json) => (typeof value === "number" ? String(value) : value);

/** "enable_on": each of the others has one of these values, as a text or as it is. */
export function parseEnableOn(raw: Json | undefined): FieldCondition | undefined {
  if (!isJsonObject(raw)) return undefined;
  const accepted = listOf(raw.eq).map(String);
  return {
    keys: listOf(raw.key).map(String),
    isMet: (values) => values.every((value) => accepted.includes(String(value))),
  };
}
