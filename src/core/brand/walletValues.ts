import { pickForSkin } from "./pickForSkin";

/** Whatever brands differ in on the way of the money. */
export const walletValues = {
  /** Money moves between the player's balances by hand. */
  get hasTransfers() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** The player sees the cards and accounts that the backend remembers. */
  get hasSavedWallets() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** What is looked into before a deposit is sent. */
  get depositCheck() {
    return pickForSkin<"none" | "personalId" | "confirmation">("none", {
      gildorvan_nl: "confirmation",
      rivolo_br: "personalId",
    });
  },
};
