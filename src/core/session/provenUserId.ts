let userId = "";

/**
 * Id of the player who has proved by password, passcode or biometrics who they are, since they last left
 * the app. Empty: nobody.
 */
export const provenUserId = (): string => userId;

/** Set by login and lock. Without an argument: nobody. */
export function setProvenUserId(next = "") {
  userId = next;
}
