import { Linking } from "react-native";
import { reportError } from "@/core/diagnostics/reportError";

/** Leaves the app for the phone's browser, or for the app that the address belongs to. */
export function openExternalUrl(url: string) {
  Linking.openURL(url).catch((error) => reportError(error, "external link"));
}
