import type { CustomCorvexAnswer } from "../backend/CustomCorvexAnswer";
import type { Json, JsonMap } from "../backend/protocol";
import { isMap } from "./isMap";
import { asFlag, asNumber, asText } from "./singleValues";

const readers = {
  map: (value: Json): JsonMap | undefined => (isMap(value) ? value : undefined),
  list: (value: Json): readonly Json[] | undefined => (Array.isArray(value) ? value : undefined),
  text: asText,
  number: asNumber,
  boolean: asFlag,
  any: (value: Json) => value ?? undefined,
};

type Readers = typeof readers;

/**
 * The value that lies at this path of an answer's data, if it is of the wanted kind. Most answers
 * hold what was asked for under "details": `readJsonPath(answer, ["details"], "map")`.
 */
export function readJsonPath<Kind extends keyof Readers>(
  { data }: Pick<CustomCorvexAnswer, "data">,
  path: readonly (string | number)[],
  kind: Kind,
): ReturnType<Readers[Kind]> {
  let value: Json | undefined = data;
  for (const key of path) {
    value = isMap(value) && Object.hasOwn(value, key) ? value[key] : undefined;
  }
  return readers[kind](value ?? null) as ReturnType<Readers[Kind]>;
}
