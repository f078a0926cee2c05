import type { Json } from "./protocol";

/** Speed of a slow connection, in bytes per ms. */
const slowConnection = 32;

/** Extra time in ms that a long text may take to upload. */
export const uploadTime = (length: number): number => length / slowConnection;

/** Size of the expected answer. `photos` block all other messages while they download. */
export type AnswerSize = "usual" | "photos";

/** Extra time in ms that an answer of this size may take to download. */
export const downloadTime = (size: AnswerSize): number =>
  size === "photos" ? uploadTime(4_000_000) : 0;

/**
 * Estimates the length of the JSON text. Only counts strings, since these are what makes a command long.
 */
export function lengthOf(json: Json | undefined): number {
  if (typeof json === "string") return json.length;
  if (typeof json !== "object" || json === null) return 0;
  return Object.values(json).reduce<number>((sum, part) => sum + lengthOf(part), 0);
}
