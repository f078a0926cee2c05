import type { Json } from "@/core/backend/protocol";
import { at, flag, integer, list, optional, type ValueOf, words } from "@/core/parsing/kinds";
import { listOfReadable, money } from "@/core/parsing/readEach";

const entry = {
  documentTypeName: at("DocumentTypeName", words("-")),
  /** Below zero where the player paid. */
  amount: at("Amount", money),
  /** In seconds since 1970. */
  created: at("Created", integer()),
  documentId: at("DocumentId", integer()),
  transactionId: at("TransactionId", integer()),
  paymentSystemName: at("PaymentSystemName", words()),
  /** What there was afterwards. */
  balance: at("Balance", money),
  game: at("Game", words()),
  productCategoryId: at("ProductCategoryId", integer(1)),
  /** It stands for several movements, which can be had one by one. */
  hasChildren: at("HasChildren", optional(flag())),
};

/** One movement of the player's money. */
export type BalanceHistoryEntry = ValueOf<typeof entry>;

const readList = listOfReadable(list(entry));

/** Without a list there are none. */
export const readBalanceHistory = (details: Json | undefined): readonly BalanceHistoryEntry[] =>
  Array.isArray(details) ? readList(details, "balance history") : [];
