/*
 * Gets promotions from the CMS, either all of a category or a single one by its id. Both ways
 * parse with promotionFromJson. They differ in what a missing promotion means: the list just lacks
 * it, whereas the single request returns `undefined`, which callers must tell apart from an error
 * that is thrown.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { cmsList } from "@/core/content/cmsSchemas";
import { promotionsUrl } from "@/core/content/cmsUrls";
import { fetchCmsList } from "@/core/content/fetchCmsList";
import { HttpError } from "@/core/http/HttpError";
import { httpGetJson } from "@/core/http/httpGetJson";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger } from "@/core/parsing/singleValues";
import { type CmsPromotion, promotionFromJson } from "./CmsPromotion";

const readAll = cmsList(promotionFromJson);

/**
 * The promotions of a category, without those that the site hides; empty if the category no longer
 * exists.
 */
export async function fetchPromotions(
  category: string,
  signal: AbortSignal,
): Promise<readonly CmsPromotion[]> {
  const found = await fetchCmsList(promotionsUrl({ category }), signal);
  const hidden = siteConfig().options.hidePromotionIds;
  // The site's hidden ids are texts, so the id 3 has to become "3" to match.
  return readAll(found, "promotions").filter(({ id }) => !hidden.includes(String(id)));
}

/** Returns `undefined` if the promotion is over. */
export async function fetchPromotion(
  id: number,
  signal: AbortSignal,
): Promise<CmsPromotion | undefined> {
  try {
    const { data: answer } = await httpGetJson(promotionsUrl({ id }), { signal });
    if (!isJsonObject(answer)) throw new TypeError("The answer must be an object.");
    // A missing promotion can also come with HTTP status 200 and `{ code: 404, data: null }` as
    // its body.
    if (asInteger(answer.code) === 404 || !isJsonObject(answer.data)) return undefined;
    return promotionFromJson(answer.data, "promotion");
  } catch (error) {
    // Only a 404 means that the promotion is over. Anything else, such as a 500, is passed on, so
    // that the page can offer a retry.
    if (error instanceof HttpError && error.status === 404) return undefined;
    throw error;
  }
}
