/*
 * Finds the items of an answer without any image and copies image fields to them from a second
 * answer, matched by id. The result keeps the form of the first answer, be it a page, a list or a
 * single item, and the first answer itself isn't changed.
 */
import type { JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { cmsAnswerItems } from "./cmsAnswerItems";
import { hasCmsImage, pickCmsImageSource } from "./cmsImages";

/** Returns the answer with classic images for items that have none. They're only loaded if needed. */
export async function fillMissingCmsImages(
  answer: unknown,
  loadClassic: () => Promise<unknown>,
): Promise<unknown> {
  const imageless = cmsAnswerItems(answer).filter((item) => !hasCmsImage(item));
  const missing = new Set(imageless.map(idOf));
  // Items without an id can't be matched, so they alone must not cause a request.
  missing.delete(undefined);
  if (missing.size === 0) return answer;

  const classics = new Map<string | undefined, JsonObject>();
  // If this load fails, the whole call rejects. Of classic items with the same id, the last one
  // counts.
  for (const item of cmsAnswerItems(await loadClassic())) {
    if (missing.has(idOf(item))) classics.set(idOf(item), item);
  }
  const fill = (item: unknown) => {
    const classic = isJsonObject(item) ? classics.get(idOf(item)) : undefined;
    return isJsonObject(item) && classic ? mergeLegacyImageFields(item, classic) : item;
  };
  if (Array.isArray(answer)) return answer.map(fill);
  if (isJsonObject(answer) && Array.isArray(answer.data)) {
    return { ...answer, data: answer.data.map(fill) };
  }
  return fill(answer);
}

function mergeLegacyImageFields(item: JsonObject, classic: JsonObject): JsonObject {
  if (pickCmsImageSource(classic) === "") return item;
  // Fields that the classic item lacks keep the item's own value.
  const fields = ["webpSrc", "src", "webp_icon", "icon"].filter((name) => name in classic);
  return { ...item, ...Object.fromEntries(fields.map((name) => [name, classic[name]])) };
}

/**
 * Ids are compared as texts, so 7 matches "7".
 */
const idOf = ({ id }: JsonObject) => (id === undefined || id === null ? undefined : String(id));
