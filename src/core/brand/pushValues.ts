import { pickForSkin } from "./pickForSkin";

/** What differs between brands when a player taps a push message. */
export const pushValues = {
  /** Before a push message opens its page, reminds players that not everybody may play all games. */
  get remindsOfRestrictions() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** Reports the tap to the service that sent the message. */
  get reportsTaps() {
    return pickForSkin(false, { rivolo_br: true });
  },
};
