let jwe = "";

/**
 * The token that proves to the chat who the player is; empty until it has loaded. As secret as a
 * password.
 */
export const currentJwe = (): string => jwe;

/** Sets the token that the backend sends after each login. Without an argument: none. */
export function setCurrentJwe(next = "") {
  jwe = next;
}
