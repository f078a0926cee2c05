/** Why the player's location has to be known: `check` is the regular check while they play. */
export type GeoLocationAction = "bet" | "check" | "signin" | "signup";

const nobody = (_action: GeoLocationAction, _cpf: string) => {};

let check = nobody;

/** Sets the function that checks the location. Without an argument, nothing is checked. */
export function setLocationCheck(next = nobody) {
  check = next;
}

/**
 * Some brands have to know where their players are. The check runs in the background, and the action
 * doesn't wait for it. `cpf` is the tax number, for players of whom the backend has none yet.
 */
export const verifyLocation = (action: GeoLocationAction, cpf = "") => check(action, cpf);
