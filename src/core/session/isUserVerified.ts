let isVerified: boolean | undefined;

/** Whether the player's identity is verified. `undefined` until it's known. */
export const isUserVerified = (): boolean | undefined => isVerified;

/** Set by the profile. Without an argument: unknown. */
export function setIsUserVerified(next?: boolean) {
  isVerified = next;
}
