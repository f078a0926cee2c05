import { siteConfig } from "@/core/config/siteConfig";
import { at, type Kind, list, map, optional, text, wrongKind } from "../parsing/kinds";
import { mapsOf } from "../parsing/listOf";
import { listOfReadable } from "../parsing/readEach";

export type CmsLicenceKind = "image" | "text" | "unknown";

/** A licence, a partner or a way to pay, as the footer shows it. */
export interface CmsLicencesModel {
  readonly type: CmsLicenceKind;
  readonly src?: string;
  readonly href?: string;
  readonly isPayment: boolean;
}

const licenceKind =
  (whenMissing: CmsLicenceKind): Kind<CmsLicenceKind> =>
  (found, path) => {
    switch (text(whenMissing)(found, path).toLowerCase()) {
      case "image":
      case "custom":
        return "image";
      case "text":
        return "text";
      default:
        return "unknown";
    }
  };

const mediaSource: Kind<string> = (found, path) => {
  if (typeof found !== "string") throw wrongKind(path, "a text");
  return siteConfig().cms.mediaUrl + found;
};

const footerLicences = listOfReadable(
  list({
    type: licenceKind("image"),
    src: at("imageSrc", mediaSource),
    href: at("link", optional(text())),
  }),
);

const groupedLicences = listOfReadable(
  list({
    type: licenceKind("unknown"),
    src: at("config.src", optional(text())),
    href: at("config.href", optional(text())),
  }),
);

/** Reads both forms that a footer may have: plain lists, or groups of entries of any kind. */
export const cmsLicences: Kind<readonly CmsLicencesModel[]> = (found, path) => {
  const { license, partnerships, licences } = map()(found, path);
  if (license !== undefined && license !== null) {
    return [
      ...footerLicences(license, `${path}.license`),
      ...footerLicences(partnerships, `${path}.partnerships`),
    ].map((entry) => ({ ...entry, isPayment: false }));
  }
  const entries = list()(licences, `${path}.licences`).flatMap(mapsOf);
  return groupedLicences(entries, `${path}.licences`).map((entry) => ({
    ...entry,
    isPayment: entry.href?.includes("page=deposit") ?? false,
  }));
};
