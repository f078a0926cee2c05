let jwe = "";

/** Proves to the chat who the player is; empty while it isn't known. As secret as a password. */
export const currentJwe = (): string => jwe;

/** The backend gives a new one after each login; without an argument, there is none. */
export function setCurrentJwe(next = "") {
  jwe = next;
}
