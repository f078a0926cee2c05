import { cmsItem } from "@/core/content/cmsKinds";
import { cmsMedia } from "@/core/content/cmsMedia";
import { integer, list, text, type ValueOf, words } from "@/core/parsing/kinds";

const fields = {
  id: integer(),
  /** By which the backend knows who takes part; empty where nobody has to join. */
  optIn: text(),
  title: words(),
  content: text(), // HTML
  src: cmsMedia, // its picture
  customProfileTypes: list(integer()),
};

/** What the site's editors offer to players. */
export type CmsPromotion = ValueOf<typeof fields>;

/** Fails when a value is of the wrong kind, or `src` no place for a picture. */
export const promotionFromJson = cmsItem(fields);
