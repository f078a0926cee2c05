import { cmsMedia } from "@/core/content/cmsMedia";
import { cmsItem } from "@/core/content/cmsSchemas";
import { type Infer, integer, list, strippedText, text } from "@/core/parsing/schemas";

const fields = {
  id: integer(),
  /** The backend's code for taking part; empty if players don't have to join. */
  optIn: text(),
  title: strippedText(),
  content: text(), // HTML
  src: cmsMedia, // URL of the picture
  customProfileTypes: list(integer()),
};

/** A promotion from the CMS. */
export type CmsPromotion = Infer<typeof fields>;

/** Throws if a value has the wrong type, or `src` is no valid URL of a picture. */
export const promotionFromJson = cmsItem(fields);
