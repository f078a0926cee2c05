import type { JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";

/** The items of an answer, which may be a page, a list or a single item. */
export function cmsAnswerItems(answer: unknown): readonly JsonObject[] {
  if (Array.isArray(answer)) return answer.filter(isJsonObject);
  if (!isJsonObject(answer)) return [];
  if (Array.isArray(answer.data)) return answer.data.filter(isJsonObject);
  return "id" in answer ? [answer] : [];
}
