import { openRegistrationPage } from "@/core/navigation/loginPages";

/** The national eID with which the players of some brands prove who they are. */
export interface NationalEid {
  /** Starts a registration with the eID. Returns false if it isn't needed. */
  register(): boolean;
  /** Called with the link by which the eID sends the player back. */
  takeReturn(link: string): void;
}

let eid: NationalEid | undefined;

/** Sets the current eID. Without an argument: none. */
export function setNationalEid(next?: NationalEid) {
  eid = next;
}

/** Opens an account for a new player, who may have to prove first who they are. */
export function startRegistration() {
  if (!eid?.register()) openRegistrationPage();
}

/** Goes on with a login or a registration that has waited for the eID. */
export const returnFromEid = (link: string) => eid?.takeReturn(link);
