let code = "";

/** The currency of the main account while the player plays from a child of it, else empty. */
export const parentCurrency = (): string => code;

/** A switch of accounts says it; without an argument, the player is back in the main account. */
export function setParentCurrency(next = "") {
  code = next;
}
