import type { Json, JsonObject } from "../backend/protocol";
import { isJsonObject } from "./isJsonObject";

/** The members of a list; none of anything else. */
export const listOf = (found: Json | undefined): readonly Json[] =>
  Array.isArray(found) ? found : [];

/** Those members of a list that are objects. */
export const objectsOf = (found: Json | undefined): readonly JsonObject[] =>
  listOf(found).filter(isJsonObject);
