let jwe = "";

/** Proves to the chat who the player is; empty while it isn't known. As secret as a password. */
export const currentJwe = (): string => jwe;

/** The backend sends a new one after each login. Without an argument: none. */
export function setCurrentJwe(next = "") {
  jwe = next;
}
