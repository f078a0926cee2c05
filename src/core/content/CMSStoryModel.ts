import { integer, list, type ValueOf, words } from "../parsing/kinds";
import { cmsLinkType } from "./CmsLinkType";
import { cmsVisibility } from "./CmsVisibility";
import { cmsItem, cmsText } from "./cmsKinds";
import { cmsMedia } from "./cmsMedia";

/** A picture as large as the screen, which may lead on. */
export type CMSStoryModel = ValueOf<typeof cmsStory>;

export const cmsStory = cmsItem({
  id: integer(),
  showTo: cmsVisibility,
  hrefType: cmsLinkType,
  title: words(),
  src: cmsMedia,
  href: cmsText,
  customProfileTypes: list(integer()),
});
