import { pickForSkin } from "./pickForSkin";

/** What differs between brands in the loyalty programme. */
export const loyaltyValues = {
  /** The shape of the medals that the app draws for levels without a picture. */
  get medalShape() {
    return pickForSkin<"shield" | "coin">("shield", { nalvori_am: "coin" });
  },

  /** Slug of the information page with the programme's terms; `undefined` if there is none. */
  get termsPage() {
    return pickForSkin<string | undefined>(undefined, { rivolo_ca: "411027" });
  },

  /** Levels with free spins as their bonus instead of money, by their `order` within the group. */
  get freeSpinLevels() {
    return pickForSkin<readonly number[]>([], { nalvori_am: [2, 3, 4] });
  },
};
