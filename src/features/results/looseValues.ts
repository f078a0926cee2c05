import type { Json } from "@/core/backend/protocol";

// Results come as rows that the backend has written over many years: ids are numbers here and texts
// there. One odd value has its default, and costs nothing else.

type Found = Json | undefined;

export const toText = (found: Found): string =>
  typeof found === "string" || typeof found === "number" ? String(found) : "";

export const toNumber = (found: Found): number => Number(toText(found)) || 0;
