let isKnown = true;

/** False from a login until its profile: nobody knows yet what an amount is worth in that account. */
export const isAccountKnown = (): boolean => isKnown;

/** Set by login and profile. Without an argument: true. */
export function setIsAccountKnown(next = true) {
  isKnown = next;
}
