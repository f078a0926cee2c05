import { decodeHTML } from "entities/decode";
import { cmsVisibility } from "@/core/content/CmsVisibility";
import { cmsItem, oneOfWords } from "@/core/content/cmsSchemas";
import { type Infer, integer, list, optional, type Schema, text } from "@/core/parsing/schemas";
import { type CMSPopupLocation, findPopupLocation } from "./CMSPopupLocation";

/** The CMS's text editor writes "&eacute;" for an "é". */
const htmlText: Schema<string> = (raw, path) => decodeHTML(text()(raw, path));

const places: Schema<readonly CMSPopupLocation[]> = (raw, path) =>
  list()(raw, path).flatMap((code) => findPopupLocation(code) ?? []);

/** Without an id, the app couldn't remember that the player has seen the popup. */
const id: Schema<number> = (raw, path) => {
  const value = integer()(raw, path);
  if (value === 0) throw new TypeError(`"${path}" must be there.`);
  return value;
};

const popup = {
  id,
  showTo: cmsVisibility,
  title: htmlText,
  /** HTML, or the URL of a picture. */
  content: htmlText,
  href: text(),
  showOnPages: places,
  /** "crm": only for players who got a message that names the popup. */
  type: oneOfWords(["per_page", "after_registration", "crm"]),
  /** Only for these kinds of players; for all when empty. */
  customProfileTypes: list(integer()),
  /** Hours until it may show again. 0: never. Negative or missing: after each login. */
  repeatTime: optional(integer()),
};

/** News or an offer that lies over a page until the player closes it. */
export type CmsPopupItem = Infer<typeof popup>;

export const readCmsPopup: Schema<CmsPopupItem> = cmsItem(popup);
