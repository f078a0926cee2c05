import { HttpError } from "@/core/http/HttpError";
import { httpGetJson } from "@/core/http/httpGetJson";
import { likelyCountry } from "@/core/session/geo";
import { isJsonObject } from "../parsing/isJsonObject";
import { asNumber } from "../parsing/singleValues";
import { cmsPartnerApiBase, cmsPlatformQuery } from "./cmsUrls";

/** A page of text from the CMS, such as the terms. */
export interface CmsContentPage {
  /** HTML; `undefined` if the page has no text. */
  readonly content?: string;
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
    const content = typeof page.content === "string" ? page.content : undefined;
    return { content, version: asNumber(page.version) };
  } catch (error) {
    if (error instanceof HttpError && error.status === 404) return { content: "" };
    throw error;
  }
}
