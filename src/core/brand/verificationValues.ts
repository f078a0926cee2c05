import { pickForSkin } from "./pickForSkin";

/** Whatever brands differ in when players prove who they are. */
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

  /** The strip at the top of each page leads straight to the check, not to the page of the papers. */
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

  /** Where a claim is refused because nobody knows who the player is, the way to the check is offered. */
  get verifiesBonusClaims() {
    return pickForSkin(false, { torbelan: true });
  },
};
