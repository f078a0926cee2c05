import type { Json, JsonMap } from "../backend/protocol";
import { isMap } from "./isMap";

/** The members of a list; none of anything else. */
export const listOf = (found: Json | undefined): readonly Json[] =>
  Array.isArray(found) ? found : [];

/** Those members of a list that are objects. */
export const mapsOf = (found: Json | undefined): readonly JsonMap[] => listOf(found).filter(isMap);
