let userId = "";

/** Who has shown, by password, passcode or face, that they are the player, since they last left the app. */
export const provenUserId = (): string => userId;

/** Set by login and lock. Without an argument: nobody. */
export function setProvenUserId(next = "") {
  userId = next;
}
