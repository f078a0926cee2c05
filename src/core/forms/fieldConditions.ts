import type { Json } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { listOf } from "../parsing/listOf";
import { toText } from "../parsing/singleValues";

/** A condition on the values of other fields. */
export interface FieldCondition {
  readonly keys: readonly string[];
  isMet(values: readonly Json[]): boolean;
}

/** "visible_on": the other field must have one of these values. */
export function parseVisibleOn(raw: Json | undefined): FieldCondition | undefined {
  if (!isJsonObject(raw)) return undefined;
  const accepted = listOf(raw.eq).map(numberAsText);
  return {
    keys: [toText(raw.key)],
    isMet: ([value = null]) => accepted.includes(numberAsText(value)),
  };
}

/** The form's JSON document may hold a number where the chosen option is a text. */
const numberAsText = (value: Json) => (typeof value === "number" ? String(value) : value);

/** "enable_on": each of the other fields must have one of these values. All are compared as texts. */
export function parseEnableOn(raw: Json | undefined): FieldCondition | undefined {
  if (!isJsonObject(raw)) return undefined;
  const accepted = listOf(raw.eq).map(String);
  return {
    keys: listOf(raw.key).map(String),
    isMet: (values) => values.every((value) => accepted.includes(String(value))),
  };
}
