import { isMap } from "@/core/backend/isMap";
import type { Json, JsonMap } from "@/core/backend/protocol";

// Results come as rows that the backend has written over many years: ids are numbers here and texts
// there. One odd value has its default, and costs nothing else.

type Found = Json | undefined;

export const toText = (found: Found): string =>
  typeof found === "string" || typeof found === "number" ? String(found) : "";

export const toNumber = (found: Found): number => Number(toText(found)) || 0;

/** Those of a list that are objects; nothing where there's no list, as when nothing was found. */
export const toRows = (found: Found): readonly JsonMap[] =>
  Array.isArray(found) ? found.filter(isMap) : [];
