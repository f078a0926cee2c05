import type { Json, JsonMap } from "@/core/backend/protocol";
import { isMap } from "../parsing/isMap";

/** What the page within an `embeddedPage` has posted as a JSON text; an empty map for anything else. */
export function readPostedMap(text: Json | undefined): JsonMap {
  try {
    const message: unknown = JSON.parse(String(text));
    return isMap(message) ? message : {};
  } catch {
    return {};
  }
}
