import type { Json, JsonObject } from "../backend/protocol";
import { isJsonObject } from "./isJsonObject";

/** The members of a list; none of anything else. */
export const listOf = (raw: Json | undefined): readonly Json[] => (Array.isArray(raw) ? raw : []);

/** Those members of a list that are objects. */
export const objectsOf = (raw: Json | undefined): readonly JsonObject[] =>
  listOf(raw).filter(isJsonObject);
