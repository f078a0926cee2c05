import { Linking } from "react-native";
import { reportError } from "@/core/diagnostics/reportError";

/**
 * Addresses with these schemes are never opened: they run code, or show the phone's files or data of a
 * page.
 */
const unsafeSchemes = ["javascript:", "data:", "file:", "content:", "blob:"];

export const isUnsafeAddress = (address: string): boolean =>
  URL.canParse(address) && unsafeSchemes.includes(new URL(address).protocol);

/**
 * Opens an address outside the app: in the browser, or in the app that it belongs to. `onFailure` is
 * called if nothing can open it.
 */
export function openExternalUrl(url: string, onFailure?: () => void) {
  if (isUnsafeAddress(url)) return;
  Linking.openURL(url).catch(() => {
    // The system's error contains the whole address, which may hold secrets.
    const [scheme = "without a scheme"] = /^[a-z][a-z\d+.-]*:/i.exec(url) ?? [];
    reportError(new Error(`Nothing opens an address ${scheme}`), "external link");
    onFailure?.();
  });
}
