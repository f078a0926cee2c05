/** The backend's codes for how far the look at a document is. */
export const documentStatuses = { sent: 1, accepted: 2, refused: 3, inReview: 4 } as const;

export type DocumentSlot = "IdDoc" | "AddressDoc" | "BankDoc";

/** A document that a player has sent. */
export interface SentDocument {
  readonly id: number;
  readonly type: number;
  readonly name?: string;
  /** In Base64, as it came. */
  readonly data?: string;
  /** In seconds since the epoch. */
  readonly sent?: number;
  status: number;
  /** Where the law names the documents: which of them it is. */
  readonly slot?: DocumentSlot;
}
