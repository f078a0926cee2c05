let code = "";

/** The player's currency, such as "EUR"; the partner's while nobody is logged in; empty until then. */
export const currentCurrency = (): string => code;

/** Set by the session and the login. Without an argument: unknown. */
export function setCurrentCurrency(next = "") {
  code = next;
}
