import type { LoadStatus } from "@/core/backend/LoadStatus";
import { siteConfig } from "@/core/config/siteConfig";
import type { CMSMenuEnum } from "@/core/content/CMSMenuEnum";
import { type CMSMenuModel, cmsMenuItem } from "@/core/content/CMSMenuModel";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { ContentLists } from "@/core/content/ContentLists";
import { cmsList } from "@/core/content/cmsSchemas";
import { cmsMenuUrl } from "@/core/content/cmsUrls";
import type { MenuCache } from "./MenuCache";

/**
 * The menu items that the site's editors have chosen for the home, games, sport and information pages,
 * and for the app's menu.
 */
export class CmsMenuController extends ContentLists<CMSMenuEnum, CMSMenuModel> {
  constructor(audience: ContentAudience, last: MenuCache) {
    const nameOf = (place: CMSMenuEnum) => siteConfig().cms.menu[place];
    super(audience, {
      addressOf: (place) => cmsMenuUrl(nameOf(place)),
      isNamed: (place) => nameOf(place) !== "",
      mustExist: true,
      read: cmsList(cmsMenuItem),
      last,
    });
  }

  /**
   * All items of a menu, including those that aren't for this player. The same array until something
   * changes.
   */
  itemsFor(place: CMSMenuEnum): readonly CMSMenuModel[] {
    return this.read(place);
  }

  /** Whether the items of this menu haven't loaded yet, and none are cached. */
  isWaiting(place: CMSMenuEnum): boolean {
    return this.isUnknown(place);
  }

  /** The load status of a menu, for pages that show nothing else. */
  statusOf(place: CMSMenuEnum): LoadStatus {
    if (this.isWaiting(place)) return "loading";
    return this.hasFailed(place) ? "error" : "loaded";
  }
}
