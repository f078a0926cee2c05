let isVerified = false;

/** Whether the player's identity is proved; false while nobody is logged in. */
export const isUserVerified = (): boolean => isVerified;

/** The profile says it; without an argument, nobody's is. */
export function setIsUserVerified(next = false) {
  isVerified = next;
}
