import { oddsFormats } from "@/core/formats/OddsFormatter";
import { pickForSkin } from "./pickForSkin";

/** Whatever brands differ in from the first page on. */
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

  /** Remote configuration decides what is on trial; other brands have it as it has always been. */
  get takesPartInTrials() {
    return pickForSkin(false, { pellavo_ke: true });
  },

  get oddsFormat(): number {
    return pickForSkin<number>(oddsFormats.decimal, { rivolo_ca: oddsFormats.american });
  },
};
