let code = "";

/** The player's currency, such as "EUR"; the partner's while nobody is logged in; empty until then. */
export const currentCurrency = (): string => code;

/** The session and the login say it; without an argument, nobody has yet. */
export function setCurrentCurrency(next = "") {
  code = next;
}
