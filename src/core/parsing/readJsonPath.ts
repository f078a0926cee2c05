import type { CustomCorvexAnswer } from "../backend/CustomCorvexAnswer";
import type { Json, JsonObject } from "../backend/protocol";
import { isJsonObject } from "./isJsonObject";
import { asBoolean, asNumber, asText } from "./singleValues";

const readers = {
  object: (value: Json): JsonObject | undefined => (isJsonObject(value) ? value : undefined),
  list: (value: Json): readonly Json[] | undefined => (Array.isArray(value) ? value : undefined),
  text: asText,
  number: asNumber,
  boolean: asBoolean,
  any: (value: Json) => value ?? undefined,
};

type Readers = typeof readers;

/**
 * The value that lies at this path of an answer's data, if it is of the wanted kind. Most answers
 * hold what was asked for under "details": `readJsonPath(answer, ["details"], "object")`.
 */
export function readJsonPath<Kind extends keyof Readers>(
  { data }: Pick<CustomCorvexAnswer, "data">,
  path: readonly (string | number)[],
  kind: Kind,
): ReturnType<Readers[Kind]> {
  let value: Json | undefined = data;
  for (const key of path) {
    value = isJsonObject(value) && Object.hasOwn(value, key) ? value[key] : undefined;
  }
  return readers[kind](value ?? null) as ReturnType<Readers[Kind]>;
}
