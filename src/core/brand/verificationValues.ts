import { pickForSkin } from "./pickForSkin";

/** What differs between brands when players prove who they are. */
export const verificationValues = {
  /** The law names the documents: one for the identity, one for the address, one for the bank account. */
  get hasFrenchDocumentFlow() {
    return pickForSkin(false, { ivrandelo: true });
  },

  /** The law wants to know where players are when they open an account, log in and bet. */
  get verifiesLocation() {
    return pickForSkin(false, { rivolo_br: true });
  },

  /** What the page of the documents says first depends on whether the player is verified. */
  get hasVerifiedDocumentsDescription() {
    return pickForSkin(false, { pellavo_ci: true });
  },

  /** Documents are taken only from players whom a check by others didn't recognise. */
  get takesDocumentsAfterFailure() {
    return pickForSkin(false, { rivolo_br: true });
  },

  /** The banner below the app bar starts the check at once, instead of opening the documents page. */
  get startsCheckFromAppBar() {
    return pickForSkin(false, { rivolo_br: true });
  },

  /** Players hear of each step of their check by video. */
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
