import { pickForSkin } from "./pickForSkin";

interface AvatarSet {
  readonly folder: "default" | "court" | "winter" | "stadium" | "stripes";
  readonly count: number;
}

/** What differs between brands on the player's own pages. */
export const accountValues = {
  /** The highest range of yearly income ends at a million, not at half a million. */
  get extendedSalaryRange() {
    return pickForSkin(false, { nalvori_am: true });
  },

  /** Passport and bank account numbers are required, and must have the country's format. */
  get strictIdentityData() {
    return pickForSkin(false, { nolbertiva_pl: true });
  },

  /**
   * The country's personal numbers have ten characters. These brands also show a video on how to set up
   * an authenticator app.
   */
  get tenCharPersonalId() {
    return pickForSkin(false, { nalvori_am: true });
  },

  /** Where players choose a country, Côte d'Ivoire comes first. */
  get countryCiFirst() {
    return pickForSkin(false, { pellavo_ci: true });
  },

  /** The player's page leads to the bank accounts, and not to self-exclusion. */
  get hasBankAccountsOnUserPage() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /** Unverified players see a warning above their name. */
  get warnsUnverifiedPlayers() {
    return pickForSkin(false, { orventesk_se: true });
  },

  /** Shows labels for verification and loyalty below the player's name. */
  get hasPlayerLabels() {
    return pickForSkin(true, { torbelan_de: false });
  },

  /** Whether one label shows the verification, one for each product, or none. */
  get verificationLabel() {
    return pickForSkin<"status" | "products" | "none">("status", {
      nalvori_am: "products",
      orventesk_dk: "none",
    });
  },

  /** Only verified players are told whether they can get bonuses. */
  get tellsBonusRightOnceVerified() {
    return pickForSkin(false, { mirvanto_it: true });
  },

  get hasWithdrawalInMenu() {
    return pickForSkin(false, { rivolo_ca: true });
  },

  /** The avatars to choose from. */
  get avatars() {
    return pickForSkin<AvatarSet>(
      { folder: "default", count: 16 },
      {
        nalvori_am: { folder: "court", count: 10 },
        rivolo_ca: { folder: "winter", count: 16 },
        torbelan_de: { folder: "stadium", count: 28 },
        mirvanto_it: { folder: "stripes", count: 16 },
      },
    );
  },
};
