let userId = "";

/** The id of the player who is logged in; empty while nobody is. */
export const currentUserId = (): string => userId;

/** The login says it; without an argument, nobody is logged in. */
export function setCurrentUserId(next = "") {
  userId = next;
}
