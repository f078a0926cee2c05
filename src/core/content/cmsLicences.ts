/*
 * Turns the footer's data into one flat list of entries, whichever of two forms it has. A
 * `license` decides for the first form: then `licences` isn't looked at. The forms keep source and
 * link under different keys, and only the first puts the media URL before a source.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { objectsOf } from "../parsing/listOf";
import { lenientList } from "../parsing/readLenient";
import { at, jsonObject, list, optional, type Schema, schemaError, text } from "../parsing/schemas";

export type CmsLicenceKind = "image" | "text" | "unknown";

/** A licence, a partner or a payment method in the footer. */
export interface CmsLicencesModel {
  readonly type: CmsLicenceKind;
  readonly src?: string;
  readonly href?: string;
  /**
   * Can only be true for grouped entries, whose link then contains "page=deposit".
   */
  readonly isPayment: boolean;
}

/**
 * Upper and lower case are equal here. A word without a case of its own becomes "unknown" in both
 * forms, whatever `whenMissing` is.
 */
const licenceSchema =
  (whenMissing: CmsLicenceKind): Schema<CmsLicenceKind> =>
  (raw, path) => {
    switch (text(whenMissing)(raw, path).toLowerCase()) {
      case "image":
      case "custom":
        return "image";
      case "text":
        return "text";
      default:
        return "unknown";
    }
  };

/**
 * Joins the two as they stand, unlike `resolveCmsImageUrl`, so a full address or a doubled slash
 * isn't handled.
 */
const mediaSource: Schema<string> = (raw, path) => {
  if (typeof raw !== "string") throw schemaError(path, "a text");
  return siteConfig().cms.mediaUrl + raw;
};

const footerLicences = lenientList(
  list({
    type: licenceSchema("image"),
    src: at("imageSrc", mediaSource),
    href: at("link", optional(text())),
  }),
);

const groupedLicences = lenientList(
  list({
    type: licenceSchema("unknown"),
    src: at("config.src", optional(text())),
    href: at("config.href", optional(text())),
  }),
);

/** Reads both forms that a footer may have: plain lists, or groups of entries of any kind. */
export const cmsLicences: Schema<readonly CmsLicencesModel[]> = (raw, path) => {
  const { license, partnerships, licences } = jsonObject()(raw, path);
  // An empty list counts as present and selects this form; null doesn't.
  if (license !== undefined && license !== null) {
    return [
      ...footerLicences(license, `${path}.license`),
      ...footerLicences(partnerships, `${path}.partnerships`),
    ].map((entry) => ({ ...entry, isPayment: false }));
  }
  const entries = list()(licences, `${path}.licences`).flatMap(objectsOf);
  return groupedLicences(entries, `${path}.licences`).map((entry) => ({
    ...entry,
    isPayment: entry.href?.includes("page=deposit") ?? false,
  }));
};
