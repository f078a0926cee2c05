import { cmsVisibility } from "@/core/content/CmsVisibility";
import { cmsItem } from "@/core/content/cmsKinds";
import { integer, type Kind, text, type ValueOf, words } from "@/core/parsing/kinds";

const item = { id: integer(), showTo: cmsVisibility, title: words(), content: text() };

/** A short text of the site's editors: a notice above the pages, or a note on what is new. */
export type CmsNotificationItem = ValueOf<typeof item>;

export const readCmsNotification: Kind<CmsNotificationItem> = cmsItem(item);
