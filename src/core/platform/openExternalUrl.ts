import { Linking } from "react-native";
import { reportError } from "@/core/diagnostics/reportError";

/** These run or show what an address itself holds, or what lies on the phone or in a page. */
const unsafeSchemes = ["javascript:", "data:", "file:", "content:", "blob:"];

export const isUnsafeAddress = (address: string): boolean =>
  URL.canParse(address) && unsafeSchemes.includes(new URL(address).protocol);

/**
 * Leaves the app for the phone's browser, or for the app that the address belongs to. `onFailure` is
 * for what can't go on without it.
 */
export function openExternalUrl(url: string, onFailure?: () => void) {
  if (isUnsafeAddress(url)) return;
  Linking.openURL(url).catch(() => {
    // The phone's own error holds the whole address, and with it what is secret there.
    const [scheme = "without a scheme"] = /^[a-z][a-z\d+.-]*:/i.exec(url) ?? [];
    reportError(new Error(`Nothing opens an address ${scheme}`), "external link");
    onFailure?.();
  });
}
