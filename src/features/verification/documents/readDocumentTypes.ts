import { siteConfig } from "@/core/config/siteConfig";
import { objectsOf } from "@/core/parsing/listOf";
import { type DocumentTypeOption, verificationFileTypes } from "./verificationFileTypes";

/** The types of documents that the site accepts; empty if it accepts none. */
export function readDocumentTypes(): readonly DocumentTypeOption[] {
  const { files } = siteConfig().options.userProfileSettings.documents.values;
  if (!files.enabled) return [];
  return objectsOf([...files.values]).flatMap(({ value }) =>
    typeof value === "number" ? [{ value, label: verificationFileTypes.get(value) ?? "" }] : [],
  );
}
