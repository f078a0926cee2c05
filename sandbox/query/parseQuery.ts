import type { Json, JsonObject } from "../../src/core/backend/protocol";
import { codes, Refusal } from "../Refusal";
import { compileCondition, readObject, type Test } from "./conditions";

/** What a query selects from one level of the tree. */
export interface LevelPlan {
  readonly name: string;
  /**
   * Names of the fields to return, "all", or "count" for only the number of items. Unset: the level is
   * left out.
   */
  readonly show: readonly string[] | "all" | "count" | undefined;
  readonly test: Test | undefined;
  readonly limit: number;
  /** Whether an item above is left out unless it has a match on this level or deeper. */
  readonly isRequired: boolean;
}

/**
 * Returns one plan for each level. An "@or" of whole filters in `where` gives several such lists, whose
 * results are merged.
 */
export function parseQuery(
  params: JsonObject,
  levels: readonly string[],
  now: number,
): LevelPlan[][] {
  const what = readObject(params.what);
  const where = readObject(params.where ?? {});
  const filters = where["@or"] === undefined ? [where] : readFilters(where);
  for (const name of [what, ...filters].flatMap((raw) => Object.keys(raw))) {
    if (!levels.includes(name)) throw new Refusal(codes.invalidLevel);
  }
  const shown = levels.map((level) => readShown(what[level]));
  // The filters may match the same items, so their counts can't be added up.
  if (filters.length > 1 && shown.includes("count")) throw new Refusal(codes.querySyntax);
  return filters.map((filter) =>
    levels.map((name, index) => {
      const condition = filter[name] === undefined ? undefined : readObject(filter[name]);
      return {
        name,
        show: shown[index],
        test: condition && compileCondition(condition, now),
        limit: readLimit(condition?.["@limit"]),
        isRequired: levels.slice(index).some((deeper) => filter[deeper] !== undefined),
      };
    }),
  );
}

function readFilters(where: JsonObject): JsonObject[] {
  const { "@or": branches, ...common } = where;
  if (!Array.isArray(branches) || branches.length === 0) throw new Refusal(codes.querySyntax);
  return branches.map((branch) => ({ ...common, ...readObject(branch) }));
}

function readShown(selection: Json | undefined): LevelPlan["show"] {
  if (selection === undefined) return undefined;
  if (selection === "@count") return "count";
  if (!Array.isArray(selection)) throw new Refusal(codes.querySyntax);
  const names = selection.flat().filter((name) => name !== "@count");
  if (!names.every((name) => typeof name === "string" && /^\w+$/.test(name))) {
    throw new Refusal(codes.invalidField);
  }
  return names.length === 0 ? "all" : names;
}

function readLimit(limit: Json | undefined): number {
  if (limit === undefined) return Number.POSITIVE_INFINITY;
  if (typeof limit !== "number" || limit < 0) throw new Refusal(codes.querySyntax);
  return limit;
}
