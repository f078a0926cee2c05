let isKnown = true;

/** False from a login until its profile: nobody knows yet what an amount is worth in that account. */
export const isAccountKnown = (): boolean => isKnown;

/** Login and profile say it; without an argument, nobody has to wait for one. */
export function setIsAccountKnown(next = true) {
  isKnown = next;
}
