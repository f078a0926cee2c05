import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";

/** Parses a message from the page within an `embeddedPage`; an empty object if it isn't one. */
export function readPostedObject(text: Json | undefined): JsonObject {
  try {
    const message: unknown = JSON.parse(String(text));
    return isJsonObject(message) ? message : {};
  } catch {
    return {};
  }
}
