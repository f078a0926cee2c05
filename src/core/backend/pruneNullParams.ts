import { isJsonObject } from "../parsing/isJsonObject";
import { ExplicitNull } from "./ExplicitNull";

/** Copies an object without its nulls, nested objects included. Lists stay as they are. */
export function pruneNullParams<Given extends object>(map: Given): Given {
  const kept = Object.entries(map).filter(([, value]) => value !== null && value !== undefined);
  return Object.fromEntries(
    kept.map(([key, value]) => {
      if (value === ExplicitNull) return [key, null];
      return [key, isJsonObject(value) ? pruneNullParams(value) : value];
    }),
  ) as Given;
}
