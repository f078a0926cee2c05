let userId = "";

/** Who has shown, by password, passcode or face, that they are the player, since they last left the app. */
export const provenUserId = (): string => userId;

/** Login and lock say it; without an argument, nobody has. */
export function setProvenUserId(next = "") {
  userId = next;
}
