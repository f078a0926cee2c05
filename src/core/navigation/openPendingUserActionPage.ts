import { openPage } from "./openPage";

let areDocumentsSent = false;

/** The backend has taken the player's documents: this run of the app asks for no more. */
export function setIdentityDocumentsSent(next = true) {
  areDocumentsSent = next;
}

/** Brings a player who was asked for identity documents to the page that takes them. */
export function openPendingUserActionPage() {
  if (!areDocumentsSent) openPage("UkDocumentCheckPage");
}
