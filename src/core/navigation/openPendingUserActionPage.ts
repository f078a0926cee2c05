import { currentUserId } from "@/core/session/currentUserId";
import { openPage } from "./openPage";

/** Id of the player who has sent identity documents. Another player on this phone still has to. */
let sender: string | undefined;

/**
 * Call it once the backend has accepted the player's identity documents. The app then doesn't ask for
 * them again until it restarts.
 */
export function setIdentityDocumentsSent(next = true) {
  sender = next ? currentUserId() : undefined;
}

/** Opens the page that takes identity documents, unless the player has already sent them. */
export function openPendingUserActionPage() {
  if (sender !== currentUserId()) openPage("UkDocumentCheckPage");
}
