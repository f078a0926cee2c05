import type { JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";

/** The items of an answer: of a page, of a list, or the one that it is itself. */
export function cmsAnswerItems(answer: unknown): readonly JsonObject[] {
  if (Array.isArray(answer)) return answer.filter(isJsonObject);
  if (!isJsonObject(answer)) return [];
  if (Array.isArray(answer.data)) return answer.data.filter(isJsonObject);
  return "id" in answer ? [answer] : [];
}
