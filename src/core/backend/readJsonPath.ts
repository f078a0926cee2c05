import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { isMap } from "./isMap";
import type { Json, JsonMap } from "./protocol";

interface Kinds {
  readonly map: JsonMap;
  readonly list: readonly Json[];
  readonly text: string;
  readonly number: number;
  readonly boolean: boolean;
  readonly any: Exclude<Json, null>;
}

const isOfKind: Readonly<Record<keyof Kinds, (value: Json) => boolean>> = {
  map: isMap,
  list: Array.isArray,
  text: (value) => typeof value === "string",
  number: (value) => typeof value === "number",
  boolean: (value) => typeof value === "boolean",
  any: () => true,
};

/**
 * The value that lies at this path of an answer's data, if it is of the wanted kind. Most answers
 * hold what was asked for under "details": `readJsonPath(answer, ["details"], "map")`.
 */
export function readJsonPath<Kind extends keyof Kinds>(
  { data }: Pick<CustomCorvexAnswer, "data">,
  path: readonly (string | number)[],
  kind: Kind,
): Kinds[Kind] | undefined {
  let value: Json | undefined = data;
  for (const key of path) {
    value = isMap(value) && Object.hasOwn(value, key) ? value[key] : undefined;
  }
  const isWanted = value !== undefined && value !== null && isOfKind[kind](value);
  return isWanted ? (value as Kinds[Kind]) : undefined;
}
