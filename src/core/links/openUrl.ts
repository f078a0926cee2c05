import { openInAppBrowser } from "@/core/platform/inAppBrowser";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { isAddressAt } from "./isAddressAt";
import { isWebAddress } from "./isWebAddress";

/** On the web, but there for an app: the phone opens that, if it has it. */
const appPlaces = ["*.t.me", "apps.apple.com", "play.google.com"];

/**
 * Opens a web page over the app, and everything else in the app that it belongs to. What has to leave
 * the app, such as a login that another app answers, calls `openExternalUrl`.
 */
export function openUrl(url: string) {
  if (!openInAppBrowser || !isWebAddress(url) || isAddressAt(url, appPlaces)) openExternalUrl(url);
  else openInAppBrowser(url).catch(() => openExternalUrl(url));
}
