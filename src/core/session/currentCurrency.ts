let code = "";

/**
 * The player's currency, such as "EUR"; for guests, the partner's. Empty until the partner's settings
 * have loaded.
 */
export const currentCurrency = (): string => code;

/** Set by the session and the login. Without an argument: unknown. */
export function setCurrentCurrency(next = "") {
  code = next;
}
