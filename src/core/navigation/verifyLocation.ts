/** Why the player's place has to be known: `check` is the look from time to time. */
export type GeoLocationAction = "bet" | "check" | "signin" | "signup";

const nobody = (_action: GeoLocationAction, _cpf: string) => {};

let check = nobody;

/** Whoever can check the place says how; without an argument, nobody does. */
export function setLocationCheck(next = nobody) {
  check = next;
}

/**
 * Some brands have to know where their players are. It's found out beside the action, which doesn't
 * wait. The tax number is for those of whom the backend has none yet.
 */
export const verifyLocation = (action: GeoLocationAction, cpf = "") => check(action, cpf);
