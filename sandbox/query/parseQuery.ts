import type { Json, JsonObject } from "../../src/core/backend/protocol";
import { codes, Refusal } from "../Refusal";
import { compileCondition, readObject, type Test } from "./conditions";

/** What a query wants of one level of the tree. */
export interface LevelPlan {
  readonly name: string;
  /** Fields to answer, "all", or "count" for the number of items alone. Unset: left out. */
  readonly show: readonly string[] | "all" | "count" | undefined;
  readonly test: Test | undefined;
  readonly limit: number;
  /** An item above this level counts only with a match at this level or deeper. */
  readonly isRequired: boolean;
}

/** One plan for the whole tree, or several when `where` is an "@or" of whole filters. */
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
  // Branches may share items, and two numbers don't tell how many.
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
