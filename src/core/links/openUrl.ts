import { openInAppBrowser } from "@/core/platform/inAppBrowser";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { isAddressAt } from "./isAddressAt";
import { isWebAddress } from "./isWebAddress";

/** Web addresses that belong to an app: the phone opens them there, if it's installed. */
const appPlaces = ["*.t.me", "apps.apple.com", "play.google.com"];

/**
 * Opens web pages in a browser within the app, and other links in the app that handles them. For a page
 * that must open outside, such as a login that another app completes, call `openExternalUrl`.
 */
export function openUrl(url: string) {
  if (!openInAppBrowser || !isWebAddress(url) || isAddressAt(url, appPlaces)) openExternalUrl(url);
  else openInAppBrowser(url).catch(() => openExternalUrl(url));
}
