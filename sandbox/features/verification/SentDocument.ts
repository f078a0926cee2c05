/** The backend's codes for the review of an uploaded document. */
export const documentStatuses = { sent: 1, accepted: 2, refused: 3, inReview: 4 } as const;

export type DocumentSlot = "IdDoc" | "AddressDoc" | "BankDoc";

export interface SentDocument {
  readonly id: number;
  readonly type: number;
  readonly name?: string;
  /** The picture of the document in Base64, as uploaded. */
  readonly data?: string;
  /** In seconds since the epoch. */
  readonly sent?: number;
  status: number;
  /** Which of the documents required by law this is. Unset in countries without such a law. */
  readonly slot?: DocumentSlot;
}
