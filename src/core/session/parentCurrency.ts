let code = "";

/** The currency of the player's main account while they use one of its child accounts, else empty. */
export const parentCurrency = (): string => code;

/** Set when the player switches accounts. Without an argument: back in the main account. */
export function setParentCurrency(next = "") {
  code = next;
}
