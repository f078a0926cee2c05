import { cmsVisibility } from "@/core/content/CmsVisibility";
import { cmsItem } from "@/core/content/cmsSchemas";
import { type Infer, integer, type Schema, strippedText, text } from "@/core/parsing/schemas";

const item = { id: integer(), showTo: cmsVisibility, title: strippedText(), content: text() };

/** A short text of the site's editors: a notice above the pages, or a note on what is new. */
export type CmsNotificationItem = Infer<typeof item>;

export const readCmsNotification: Schema<CmsNotificationItem> = cmsItem(item);
