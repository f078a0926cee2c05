import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";

/** What the page within an `embeddedPage` has posted as a JSON text; an empty map for anything else. */
export function readPostedObject(text: Json | undefined): JsonObject {
  try {
    const message: unknown = JSON.parse(String(text));
    return isJsonObject(message) ? message : {};
  } catch {
    return {};
  }
}
