import { cmsMedia } from "@/core/content/cmsMedia";
import { cmsItem } from "@/core/content/cmsSchemas";
import { type Infer, integer, list, strippedText, text } from "@/core/parsing/schemas";

const fields = {
  id: integer(),
  /** By which the backend knows who takes part; empty where nobody has to join. */
  optIn: text(),
  title: strippedText(),
  content: text(), // HTML
  src: cmsMedia, // its picture
  customProfileTypes: list(integer()),
};

/** What the site's editors offer to players. */
export type CmsPromotion = Infer<typeof fields>;

/** Fails when a value is of the wrong kind, or `src` no place for a picture. */
export const promotionFromJson = cmsItem(fields);
