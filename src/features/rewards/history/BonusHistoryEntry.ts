import type { JsonMap } from "@/core/backend/protocol";
import { at, decimal, integer, list, required, type ValueOf, words } from "@/core/parsing/kinds";
import { pointInTime } from "../pointInTime";

const entry = {
  /** Below zero where the player paid. */
  amount: at("Amount", required(decimal())),
  /** Of the bet, as a rule. */
  documentId: at("DocumentId", required(integer())),
  /** Of its result. */
  transactionId: at("TransactionId", required(integer())),
  documentTypeName: at("DocumentTypeName", required(words())),
  /** What there was afterwards. */
  balance: at("Balance", required(decimal())),
  created: at("Created", required(pointInTime)),
  /** Empty where there was none. */
  game: at("Game", words()),
};

/** One movement of the player's bonus money. */
export type BonusHistoryEntry = ValueOf<typeof entry>;

const readAll = list(entry);

/** Fails where one of them can't be read: none may be missing. */
export const parseBonusHistory = ({ details }: JsonMap): readonly BonusHistoryEntry[] =>
  Array.isArray(details) ? readAll(details, "bonus history") : [];
