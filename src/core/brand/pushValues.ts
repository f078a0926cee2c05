import { pickForSkin } from "./pickForSkin";

/** Whatever brands differ in when a player taps a message from outside. */
export const pushValues = {
  /** A message may lead to games that not everyone may play: the player is told so first. */
  get remindsOfRestrictions() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** Whoever sent a message hears that it was followed. */
  get reportsTaps() {
    return pickForSkin(false, { rivolo_br: true });
  },
};
