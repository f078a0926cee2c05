import { isMap } from "../parsing/isMap";
import type { Texts } from "./translate";

/** The texts of a document from outside, without whatever isn't one; nothing when there are none. */
export function readTexts(document: unknown): Texts | undefined {
  if (!isMap(document)) return undefined;
  const texts = Object.entries(document).flatMap(([segment, value]) => {
    const text = typeof value === "string" ? value : readTexts(value);
    return text === undefined ? [] : [[segment, text] as const];
  });
  return texts.length > 0 ? Object.fromEntries(texts) : undefined;
}
