/*
 * Defines the schema of a story, from which the model's type is inferred, so that a field added to
 * the schema is in both.
 */
import { type Infer, integer, list, strippedText } from "../parsing/schemas";
import { cmsLinkType } from "./CmsLinkType";
import { cmsVisibility } from "./CmsVisibility";
import { cmsMedia } from "./cmsMedia";
import { cmsItem, cmsText } from "./cmsSchemas";

/** A full-screen picture, which may have a link. */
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
