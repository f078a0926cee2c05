import { oddsFormats } from "@/core/formats/OddsFormatter";
import { pickForSkin } from "./pickForSkin";

/** What differs between brands from the first page on. */
export const startValues = {
  /** Players are told once that the app keeps data on their phone. */
  get hasCookieAlert() {
    return pickForSkin(false, { orventesk_dk: true });
  },

  /** Each start begins with a question that only those who may play can answer with yes. */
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
