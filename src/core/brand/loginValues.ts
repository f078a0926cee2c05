import { pickForSkin } from "./pickForSkin";

export interface LoginFormVariant {
  /** The kinds of login name that players can use. The first is preselected. */
  readonly types: readonly ("email" | "username" | "phone")[];
  /** The country code for all phone numbers. */
  readonly countryCode: string;
  /** The country of that code, as two letters. */
  readonly country: string;
}

/** What differs between brands when players log in and protect their account. */
export const loginValues = {
  /** `undefined`: the plain form with an e-mail address. */
  get loginFormVariant() {
    return pickForSkin<LoginFormVariant | undefined>(undefined, {
      rivolo_br: { types: ["email", "username", "phone"], countryCode: "55", country: "BR" },
      pellavo_ci: { types: ["phone", "username"], countryCode: "225", country: "CI" },
      plandoviro: { types: ["phone"], countryCode: "255", country: "TZ" },
    });
  },

  /** Players prove with their national eID who they are, at each login and before they register. */
  get usesNationalEid() {
    return pickForSkin(false, { orventesk_dk: true });
  },

  get showLoginLogo() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** Only builds for real money offer to open an account. */
  get joinNeedsRealMoney() {
    return pickForSkin(false, { torbelan_de: true });
  },

  get showSaferGamblingNotice() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /** After a login, players are asked whether a passcode shall protect the app. */
  get offersPasscode() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  get hasHryvniaAccounts() {
    return pickForSkin(true, { torbelan: false });
  },

  /** Two-letter code of the country whose regions the app loads, to show them by name. Empty: none. */
  get regionCountry() {
    return pickForSkin("", { torbelan_de: "de" });
  },

  /** Players can't decline new terms, only accept them. */
  get termsWithoutDisagree() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /**
   * Version of the terms that players accept when they confirm their identity, as the country's law
   * requires.
   */
  get nationalTermsVersion() {
    return pickForSkin<string | undefined>(undefined, { rivolo_br: "sigap_v1" });
  },

  /** A third-party service checks the player's face before withdrawals and changes to the account. */
  get confirmsActionsByFace() {
    return pickForSkin(false, { rivolo_br: true });
  },
};
