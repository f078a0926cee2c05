import { HttpError } from "@/core/http/HttpError";
import { httpGetJson } from "@/core/http/httpGetJson";
import { likelyCountry } from "@/core/session/geo";
import { isJsonObject } from "../parsing/isJsonObject";
import { asNumber } from "../parsing/singleValues";
import { cmsPartnerApiBase, cmsPlatformQuery } from "./cmsUrls";

/** A page of text from the CMS, such as the terms. */
export interface CmsContentPage {
  /** HTML */
  readonly content: string;
  /** Only for texts such as the terms, of which players may have to accept a new version. */
  readonly version?: number;
}

/** `content` is empty if the CMS has no page with this slug. */
export async function fetchCmsContentPage(
  slug: string,
  signal?: AbortSignal,
): Promise<CmsContentPage> {
  const url = `${cmsPartnerApiBase()}/contents/${encodeURIComponent(slug)}?${cmsPlatformQuery()}`;
  try {
    const { data } = await httpGetJson(url, {
      query: { country: likelyCountry() },
      signal,
    });
    const page = isJsonObject(data) && isJsonObject(data.data) ? data.data : {};
    if (typeof page.content !== "string") throw new TypeError("The answer holds no text.");
    return { content: page.content, version: asNumber(page.version) };
  } catch (error) {
    if (error instanceof HttpError && error.status === 404) return { content: "" };
    throw error;
  }
}
