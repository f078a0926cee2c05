import { currentUserId } from "@/core/session/currentUserId";
import { openPage } from "./openPage";

/** Id of the player who has sent documents: the next one on this phone hasn't. */
let sender: string | undefined;

/** The backend has taken the player's documents: this run of the app asks for no more. */
export function setIdentityDocumentsSent(next = true) {
  sender = next ? currentUserId() : undefined;
}

/** Brings a player who was asked for identity documents to the page that takes them. */
export function openPendingUserActionPage() {
  if (sender !== currentUserId()) openPage("UkDocumentCheckPage");
}
