import type { JsonObject } from "../backend/protocol";

/** Whether an outside value is a JSON object, so neither a list nor null. */
export const isJsonObject = (value: unknown): value is JsonObject =>
  typeof value === "object" && value !== null && !Array.isArray(value);
