import type { Json } from "./protocol";

/** Bytes in a millisecond, where the network is weak. */
const slowConnection = 32;

/** How long a text may be on its way out, beside the time that its answer takes. */
export const uploadTime = (length: number): number => length / slowConnection;

/** How much a question may bring. `photos` holds up all else on the line while it comes. */
export type AnswerSize = "usual" | "photos";

/** How long an answer may be on its way in, beside the time that any takes. */
export const downloadTime = (size: AnswerSize): number =>
  size === "photos" ? uploadTime(4_000_000) : 0;

/** About as many letters as it has when it's sent: all long commands carry a long text. */
export function lengthOf(json: Json | undefined): number {
  if (typeof json === "string") return json.length;
  if (typeof json !== "object" || json === null) return 0;
  return Object.values(json).reduce<number>((sum, part) => sum + lengthOf(part), 0);
}
