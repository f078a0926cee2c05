import { type Infer, integer, list, strippedText } from "../parsing/schemas";
import { cmsLinkType } from "./CmsLinkType";
import { cmsVisibility } from "./CmsVisibility";
import { cmsMedia } from "./cmsMedia";
import { cmsItem, cmsText } from "./cmsSchemas";

/** A picture as large as the screen, which may lead on. */
export type CMSStoryModel = Infer<typeof cmsStory>;

export const cmsStory = cmsItem({
  id: integer(),
  showTo: cmsVisibility,
  hrefType: cmsLinkType,
  title: strippedText(),
  src: cmsMedia,
  href: cmsText,
  customProfileTypes: list(integer()),
});
