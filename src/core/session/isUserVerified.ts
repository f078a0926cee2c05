let isVerified: boolean | undefined;

/** Whether the player's identity is proved; nothing while nobody knows. */
export const isUserVerified = (): boolean | undefined => isVerified;

/** The profile says it; without an argument, nobody knows. */
export function setIsUserVerified(next?: boolean) {
  isVerified = next;
}
