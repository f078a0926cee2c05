import { pickForSkin } from "./pickForSkin";

/** What differs between brands when a player taps a push message. */
export const pushValues = {
  /** A message may lead to games that not everyone may play: the player is told so first. */
  get remindsOfRestrictions() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** Reports the tap to the service that sent the message. */
  get reportsTaps() {
    return pickForSkin(false, { rivolo_br: true });
  },
};
