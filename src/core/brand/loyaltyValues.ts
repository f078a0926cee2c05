import { pickForSkin } from "./pickForSkin";

/** What differs between brands in the loyalty programme. */
export const loyaltyValues = {
  /** The shape of the app's own pictures of levels. */
  get medalShape() {
    return pickForSkin<"shield" | "coin">("shield", { nalvori_am: "coin" });
  },

  /** The terms of the programme, by their place on the site; none where it has no such page. */
  get termsPage() {
    return pickForSkin<string | undefined>(undefined, { rivolo_ca: "411027" });
  },

  /** Places within a group of levels whose bonus is free spins, not money. */
  get freeSpinLevels() {
    return pickForSkin<readonly number[]>([], { nalvori_am: [2, 3, 4] });
  },
};
