let token = "";

/** Lets whoever has it act as the player: for the pages of our partners, never for a log. */
export const currentAuthToken = (): string => token;

/** The login says it; without an argument, nobody is logged in. */
export function setCurrentAuthToken(next = "") {
  token = next;
}
