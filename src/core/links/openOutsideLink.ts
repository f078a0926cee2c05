import { isOutsideAddress } from "./isOutsideAddress";
import { openUrl } from "./openUrl";

/** Opens a link that may be anybody's. One that is for neither a browser nor another app opens nothing. */
export function openOutsideLink(link: string) {
  if (isOutsideAddress(link)) openUrl(link);
}
