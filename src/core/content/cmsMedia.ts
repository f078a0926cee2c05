import { isWebAddress } from "@/core/links/isWebAddress";
import { type Schema, schemaError, text } from "../parsing/schemas";
import { resolveCmsImageUrl } from "./cmsImages";

/** The address of a picture, given its path on the media host; empty where there is none. */
export const cmsMedia: Schema<string> = (raw, path) => {
  const source = text()(raw, path).trim();
  if (source === "") return "";
  const address = resolveCmsImageUrl(source);
  if (!isWebAddress(address)) throw schemaError(path, "a picture's path or web address");
  return address;
};
