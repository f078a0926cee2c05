import { pickForSkin } from "./pickForSkin";

/** Whatever brands differ in, by what it decides. No other code knows a brand's name. */
export const brandValues = {
  /** € 10.00 in place of 10.00 €. */
  get currencySymbolFirst() {
    return pickForSkin(false, { rivolo_ca: true, gildorvan_nl: true });
  },

  /** 1 234,50 in place of 1234.50. */
  get groupedDecimalAmounts() {
    return pickForSkin(false, { torbelan_de: true, torbelan_at: true, rustevolan_ua: true });
  },

  /** How partners spell Romanian: some have texts and content of their own under another code. */
  get romanianCodes() {
    return pickForSkin({ short: "ro", long: "ron" }, { rivolo_ro: { short: "rv", long: "rov" } });
  },
};
