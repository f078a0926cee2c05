/** Documents that French law requires. "none": any other. */
export type DocumentKind = "idDoc" | "addressDoc" | "bankDoc" | "none";

export type WantedDocumentKind = Exclude<DocumentKind, "none">;

/** The upload slots in the order in which they're shown, with the backend's type for each. */
export const imageTypes: Readonly<Record<WantedDocumentKind, number>> = {
  idDoc: 0,
  addressDoc: 1,
  bankDoc: 2,
};

const prefix = "USER.USER_PAGE.DOCUMENTS.TAB.UPLOAD_DOCUMENTS";

export const documentKindTitle: Readonly<Record<WantedDocumentKind, string>> = {
  idDoc: `${prefix}.ID.TITLE`,
  addressDoc: `${prefix}.ADDRESS.TITLE`,
  bankDoc: `${prefix}.BANK_DOCUMENT.TITLE`,
};

export const documentTypeDescription: Readonly<Record<WantedDocumentKind, string>> = {
  idDoc: `${prefix}.ID_CARD.DESCRIPTION`,
  addressDoc: `${prefix}.ADDRESS.DESCRIPTION`,
  bankDoc: `${prefix}.BANK_DOCUMENT.DESCRIPTION`,
};

export type FranceDocumentStatus =
  | "none"
  | "notCheckedYet"
  | "otherDocument"
  | "unacceptable"
  | "unreadable"
  | "unconsistent"
  | "expired"
  | "verified";

const documentStatuses: Readonly<Record<number, FranceDocumentStatus>> = {
  0: "notCheckedYet",
  1: "otherDocument",
  2: "unacceptable",
  3: "unreadable",
  4: "unacceptable",
  5: "unconsistent",
  6: "unconsistent",
  7: "expired",
  8: "verified",
  9: "verified",
};

/** The result of a document's review. */
export const readFranceDocumentStatus = (code: number | undefined): FranceDocumentStatus =>
  (code === undefined ? undefined : documentStatuses[code]) ?? "none";

export type FranceProcessState =
  | "created"
  | "error"
  | "expired"
  | "waitingClient"
  | "clientResponded"
  | "waitingProvider"
  | "providerResponded"
  | "verified"
  | "unknown";

const processStates: Readonly<Record<number, FranceProcessState>> = {
  0: "created",
  3: "error",
  4: "expired",
  5: "waitingClient",
  6: "clientResponded",
  7: "waitingProvider",
  8: "providerResponded",
  10: "verified",
};

/** The state of a document's check, or of the player's current verification step. */
export const readFranceProcessState = (code: number | undefined): FranceProcessState =>
  (code === undefined ? undefined : processStates[code]) ?? "unknown";
