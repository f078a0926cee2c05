import { isWebAddress } from "@/core/links/isWebAddress";
import { type Kind, text, wrongKind } from "../parsing/kinds";
import { resolveCmsImageUrl } from "./cmsImages";

/** The address of a picture, given its path on the media host; empty where there is none. */
export const cmsMedia: Kind<string> = (found, path) => {
  const source = text()(found, path).trim();
  if (source === "") return "";
  const address = resolveCmsImageUrl(source);
  if (!isWebAddress(address)) throw wrongKind(path, "a picture's path or web address");
  return address;
};
