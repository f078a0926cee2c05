/** A type of document or a country: the backend's value, and a text key, which may be empty. */
export interface DocumentTypeOption<Value extends number | string = number> {
  readonly value: Value;
  readonly label: string;
}

const labelOf = (name: string) => `VERIFICATION.VERIFICATION_FILE_TYPE.${name}`;

const other = labelOf("OTHER");

/** Text keys by the backend's type of document. */
export const verificationFileTypes: ReadonlyMap<number, string> = new Map([
  [1, labelOf("BANK_SLIP")],
  [2, labelOf("DOCUMENT")],
  [3, labelOf("PASSPORT")],
  [4, labelOf("DRIVE_LICENSE")],
  [5, labelOf("IBAN")],
  [6, labelOf("SOCIAL_CARD_ID")],
  [7, other],
  [8, labelOf("CLIENT_REQUEST")],
  [9, labelOf("TRADER_REPORT")],
  [10, labelOf("SFM_REQUEST")],
  [11, labelOf("RISK_MANAGEMENT_REPORT")],
  [12, labelOf("REGISTRATION_CARD")],
  [13, labelOf("UTILITY_BILL")],
  [14, labelOf("PROOF_OF_PAYMENT_METHOD")],
  [15, labelOf("SELFIE")],
  [16, labelOf("VIDEO")],
  [23, labelOf("RESIDENCY_CARD")],
]);

export const labelOfType = (id: number | undefined): string =>
  (id === undefined ? undefined : verificationFileTypes.get(id)) ?? other;

/** The documents that the British check accepts. It has type numbers of its own. */
export const truNarrativeDocumentTypes: readonly DocumentTypeOption[] = [
  { value: 4, label: labelOf("DRIVE_LICENSE") },
  { value: 6, label: labelOf("SOCIAL_CARD_ID") },
  { value: 3, label: labelOf("PASSPORT") },
  { value: 2, label: other },
];
