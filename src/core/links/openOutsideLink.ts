import { appId } from "@/core/platform/appId";
import { openExternalUrl } from "@/core/platform/openExternalUrl";

/**
 * Leaves a link to the browser, or to the app to which it belongs. One that names neither opens
 * nothing, nor does one of our own, which would only come back.
 */
export function openOutsideLink(link: string) {
  if (URL.canParse(link) && !isOwnScheme(new URL(link).protocol)) openExternalUrl(link);
}

/** iPhones also bring the app everything that begins with its id. */
const isOwnScheme = (scheme: string) => ["dud:", `${appId.toLowerCase()}:`].includes(scheme);
