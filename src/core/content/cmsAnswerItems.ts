import type { JsonMap } from "@/core/backend/protocol";
import { isMap } from "../parsing/isMap";

/** The items of an answer: of a page, of a list, or the one that it is itself. */
export function cmsAnswerItems(answer: unknown): readonly JsonMap[] {
  if (Array.isArray(answer)) return answer.filter(isMap);
  if (!isMap(answer)) return [];
  if (Array.isArray(answer.data)) return answer.data.filter(isMap);
  return "id" in answer ? [answer] : [];
}
