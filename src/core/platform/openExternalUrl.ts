import { Linking } from "react-native";
import { reportError } from "@/core/diagnostics/reportError";

/** Leaves the app for the phone's browser, or for the app that the address belongs to. */
export function openExternalUrl(url: string) {
  // The phone's own error holds the whole address, and with it what is secret there.
  const error = new Error(`Nothing opens this address: ${url.split(":")[0]}`);
  Linking.openURL(url).catch(() => reportError(error, "external link"));
}
