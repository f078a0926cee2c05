import type { Json } from "@/core/backend/protocol";
import { lenientList, money } from "@/core/parsing/readLenient";
import {
  at,
  boolean,
  type Infer,
  integer,
  list,
  optional,
  strippedText,
} from "@/core/parsing/schemas";

const entry = {
  documentTypeName: at("DocumentTypeName", strippedText("-")),
  /** Negative if the player paid. */
  amount: at("Amount", money),
  /** In seconds since 1970. */
  created: at("Created", integer()),
  documentId: at("DocumentId", integer()),
  transactionId: at("TransactionId", integer()),
  paymentSystemName: at("PaymentSystemName", strippedText()),
  /** The balance after the movement. */
  balance: at("Balance", money),
  game: at("Game", strippedText()),
  productCategoryId: at("ProductCategoryId", integer(1)),
  /** The entry sums up several movements: see `BalanceDetailsController`. */
  hasChildren: at("HasChildren", optional(boolean())),
};

/** One movement of the player's money. */
export type BalanceHistoryEntry = Infer<typeof entry>;

const readList = lenientList(list(entry));

/** The backend sends no list if there are no movements. */
export const readBalanceHistory = (details: Json | undefined): readonly BalanceHistoryEntry[] =>
  Array.isArray(details) ? readList(details, "balance history") : [];
