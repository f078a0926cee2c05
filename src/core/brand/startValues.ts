import { oddsFormats } from "@/core/formats/OddsFormatter";
import { pickForSkin } from "./pickForSkin";

/** What differs between brands when the app starts, and for new players. */
export const startValues = {
  /** Tells players once that the app stores data on their phone. */
  get hasCookieAlert() {
    return pickForSkin(false, { orventesk_dk: true });
  },

  /** On each start, players have to confirm that they're of legal age and not excluded. */
  get asksForConfirmation() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** New players identify themselves at their bank. */
  get registersAtBank() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /**
   * Takes part in A/B tests, which remote configuration controls. Other brands keep what they've always
   * had.
   */
  get takesPartInTrials() {
    return pickForSkin(false, { pellavo_ke: true });
  },

  get oddsFormat(): number {
    return pickForSkin<number>(oddsFormats.decimal, { rivolo_ca: oddsFormats.american });
  },
};
