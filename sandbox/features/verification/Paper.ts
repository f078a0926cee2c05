/** The backend's codes for how far the look at a paper is. */
export const paperStatuses = { sent: 1, accepted: 2, refused: 3, inReview: 4 } as const;

export type PaperSlot = "IdDoc" | "AddressDoc" | "BankDoc";

/** A paper that a player has sent. */
export interface Paper {
  readonly id: number;
  readonly type: number;
  readonly name?: string;
  /** In Base64, as it came. */
  readonly data?: string;
  /** In seconds since the epoch. */
  readonly sent?: number;
  status: number;
  /** Where the law names the papers: which of them it is. */
  readonly slot?: PaperSlot;
}
