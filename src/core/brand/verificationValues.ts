import { pickForSkin } from "./pickForSkin";

/** What differs between brands when players prove who they are. */
export const verificationValues = {
  /**
   * The documents page asks for the documents that French law requires: one each for the identity, the
   * address and the bank account.
   */
  get hasFrenchDocumentFlow() {
    return pickForSkin(false, { ivrandelo: true });
  },

  /** Checks where players are when they open an account, log in and bet, as the law requires. */
  get verifiesLocation() {
    return pickForSkin(false, { rivolo_br: true });
  },

  /**
   * On the documents page, unverified players see a text written for this brand instead of the general
   * one.
   */
  get hasVerifiedDocumentsDescription() {
    return pickForSkin(false, { pellavo_ci: true });
  },

  /** Players can only upload documents after the third-party identity check has failed. */
  get takesDocumentsAfterFailure() {
    return pickForSkin(false, { rivolo_br: true });
  },

  /**
   * The button below the app bar offers the identity check directly, instead of opening the documents
   * page.
   */
  get startsCheckFromAppBar() {
    return pickForSkin(false, { rivolo_br: true });
  },

  /** Shows a message for each step of the identity check by video. */
  get tellsStepsOfVideoCheck() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** Players are asked after each login to prove who they are, until they have. */
  get remindsOfVerification() {
    return pickForSkin(false, { torbelan: true });
  },

  /** When a bonus is refused to an unverified player, offers them the verification. */
  get verifiesBonusClaims() {
    return pickForSkin(false, { torbelan: true });
  },
};
