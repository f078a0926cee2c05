import type { Json } from "@/core/backend/protocol";
import {
  at,
  decimal,
  flag,
  integer,
  list,
  optional,
  type ValueOf,
  words,
} from "@/core/parsing/kinds";

const entry = {
  documentTypeName: at("DocumentTypeName", words("-")),
  /** Below zero where the player paid. */
  amount: at("Amount", decimal()),
  /** In seconds since 1970. */
  created: at("Created", integer()),
  documentId: at("DocumentId", integer()),
  transactionId: at("TransactionId", integer()),
  paymentSystemName: at("PaymentSystemName", words()),
  /** What there was afterwards. */
  balance: at("Balance", decimal()),
  game: at("Game", words()),
  productCategoryId: at("ProductCategoryId", integer(1)),
  /** It stands for several movements, which can be had one by one. */
  hasChildren: at("HasChildren", optional(flag())),
};

/** One movement of the player's money. */
export type BalanceHistoryEntry = ValueOf<typeof entry>;

const readList = list(entry);

/** Without a list there are none. Fails where one of them can't be read: none may be missing. */
export const readBalanceHistory = (details: Json | undefined): readonly BalanceHistoryEntry[] =>
  Array.isArray(details) ? readList(details, "balance history") : [];
