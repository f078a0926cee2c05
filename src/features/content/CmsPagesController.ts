import { type CmsPageRef, cmsPageRef } from "@/core/content/CmsPageRef";
import type { ContentAudience } from "@/core/content/ContentAudience";
import type { ContentCache } from "@/core/content/ContentCache";
import { ContentLists } from "@/core/content/ContentLists";
import { cmsList } from "@/core/content/cmsSchemas";
import { cmsListUrl } from "@/core/content/cmsUrls";

/** The categories in which promotions are sorted. */
export class CmsPagesController extends ContentLists<"categories", CmsPageRef> {
  constructor(audience: ContentAudience, last: ContentCache) {
    const addressOf = () => cmsListUrl("categories/promotion");
    super(audience, { addressOf, read: cmsList(cmsPageRef), last });
  }

  /** Returns the same array until the categories change. */
  get categories(): readonly CmsPageRef[] {
    return this.read("categories");
  }

  /** Whether the categories haven't loaded yet, and none are cached. */
  get isWaiting(): boolean {
    return this.isUnknown("categories");
  }
}
