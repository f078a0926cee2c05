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
  /** Below zero where the player paid. */
  amount: at("Amount", money),
  /** In seconds since 1970. */
  created: at("Created", integer()),
  documentId: at("DocumentId", integer()),
  transactionId: at("TransactionId", integer()),
  paymentSystemName: at("PaymentSystemName", strippedText()),
  /** What there was afterwards. */
  balance: at("Balance", money),
  game: at("Game", strippedText()),
  productCategoryId: at("ProductCategoryId", integer(1)),
  /** It stands for several movements, which can be had one by one. */
  hasChildren: at("HasChildren", optional(boolean())),
};

/** One movement of the player's money. */
export type BalanceHistoryEntry = Infer<typeof entry>;

const readList = lenientList(list(entry));

/** Without a list there are none. */
export const readBalanceHistory = (details: Json | undefined): readonly BalanceHistoryEntry[] =>
  Array.isArray(details) ? readList(details, "balance history") : [];
