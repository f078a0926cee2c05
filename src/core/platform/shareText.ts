import { Share } from "react-native";
import { log } from "@/core/diagnostics/log";

/** Hands a text to another app that the player picks. */
export function shareText(message: string) {
  Share.share({ message }).catch((error) => log("share", `Not shared: ${error}`));
}
