import { openRegistrationPage } from "@/core/navigation/loginPages";

/** The national eID with which the players of some brands prove who they are. */
export interface NationalEid {
  /** Lets a new player begin there. False: they needn't. */
  register(): boolean;
  /** It has sent the player back with this link. */
  takeReturn(link: string): void;
}

let eid: NationalEid | undefined;

/** Whoever knows the eID says so; without an argument, nobody does. */
export function setNationalEid(next?: NationalEid) {
  eid = next;
}

/** Opens an account for a new player, who may have to prove first who they are. */
export function startRegistration() {
  if (!eid?.register()) openRegistrationPage();
}

/** Goes on with a login or a registration that has waited for the eID. */
export const returnFromEid = (link: string) => eid?.takeReturn(link);
