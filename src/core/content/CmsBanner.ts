import { readUtcDate } from "@/core/formats/parseUtcDate";
import { isWebAddress } from "@/core/links/isWebAddress";
import {
  type Infer,
  integer,
  list,
  optional,
  type Schema,
  schemaError,
  strippedText,
  text,
} from "../parsing/schemas";
import { cmsLinkType } from "./CmsLinkType";
import { cmsSourceType } from "./CmsSourceType";
import { cmsVisibility } from "./CmsVisibility";
import { cmsMedia } from "./cmsMedia";
import { cmsItem, cmsText } from "./cmsSchemas";

const withoutZone = /^\d{4}-\d\d-\d\d[T ]\d\d:\d\d(:\d\d(\.\d+)?)?$/;

/** Parses "2026-03-14 18:00:00" to epoch seconds: local time, unless the text names a time zone. */
const localTime: Schema<number> = (raw, path) => {
  const date = text()(raw, path);
  const time = withoutZone.test(date) ? Date.parse(date.replace(" ", "T")) : readUtcDate(date);
  if (time === undefined || Number.isNaN(time)) throw schemaError(path, "a date and time");
  return time / 1000;
};

const fields = {
  id: integer(),
  matchId: integer(), // the game whose prices the banner shows; 0: none
  showTo: cmsVisibility,
  hrefType: cmsLinkType,
  eventDate: optional(localTime),
  title: strippedText(),
  /** HTML, or text for `plainText`. */
  content: text(),
  srcType: cmsSourceType,
  href: cmsText,
  profileTypes: list(integer()),
  customProfileTypes: list(integer()),
  depositType: optional(integer()),
  profileStatus: optional(integer()),
};

/** One banner. `BannerService` has those that the player may see. */
export interface CmsBanner extends Infer<typeof fields> {
  /** URL of the picture or video; empty if the banner has none. */
  readonly src: string;
}

const readFields = cmsItem(fields);
const readPicture = cmsItem({ src: cmsMedia });
const readVideo = cmsItem({ src: text() });

/** Throws if a value has the wrong type, or `src` isn't a URL of a picture or video. */
export const cmsBanner: Schema<CmsBanner> = (raw, path) => {
  const banner = readFields(raw, path);
  if (banner.srcType !== "video") return { ...banner, ...readPicture(raw, path) };
  const { src } = readVideo(raw, path);
  if (!isWebAddress(src)) throw schemaError(`${path}.src`, "a web address");
  return { ...banner, src };
};
