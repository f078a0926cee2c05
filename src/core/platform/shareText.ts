import { Share } from "react-native";
import { log } from "@/core/diagnostics/log";

/** Opens the system's share sheet with a text. */
export function shareText(message: string) {
  Share.share({ message }).catch((error) => log("share", `Not shared: ${error}`));
}
