let code = "";

/** The currency of the main account while the player plays from a child of it, else empty. */
export const parentCurrency = (): string => code;

/** Set when the player switches accounts. Without an argument: back in the main account. */
export function setParentCurrency(next = "") {
  code = next;
}
