let isKnown = true;

/** False after a login until the profile has loaded: only then is the account's currency known. */
export const isAccountKnown = (): boolean => isKnown;

/** Set by login and profile. Without an argument: true. */
export function setIsAccountKnown(next = true) {
  isKnown = next;
}
