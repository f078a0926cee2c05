import type { JsonMap } from "../backend/protocol";

/** Whether an outside value is a JSON object, so neither a list nor null. */
export const isMap = (value: unknown): value is JsonMap =>
  typeof value === "object" && value !== null && !Array.isArray(value);
