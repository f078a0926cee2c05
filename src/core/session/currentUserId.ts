let userId = "";

/** The id of the player who is logged in; empty while nobody is. */
export const currentUserId = (): string => userId;

/** Set by the login. Without an argument: logged out. */
export function setCurrentUserId(next = "") {
  userId = next;
}
