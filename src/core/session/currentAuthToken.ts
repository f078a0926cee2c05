let token = "";

/** Whoever has this token can act as the player. Web pages and some commands need it; never log it. */
export const currentAuthToken = (): string => token;

/** Set by the login. Without an argument: logged out. */
export function setCurrentAuthToken(next = "") {
  token = next;
}
