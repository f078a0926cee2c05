import type { Texts } from "./translate";

/** Merges objects with texts; a later one overrides the keys of those before it. */
export function mergeTexts(...documents: readonly Texts[]): Texts {
  const merged: Record<string, string | Texts> = {};
  for (const document of documents) {
    for (const [segment, value] of Object.entries(document)) {
      const known = Object.hasOwn(merged, segment) ? merged[segment] : undefined;
      const isBranch = typeof known === "object" && typeof value === "object";
      merged[segment] = isBranch ? mergeTexts(known, value) : value;
    }
  }
  return merged;
}
