import type { JsonMap } from "@/core/backend/protocol";
import { at, integer, list, required, type ValueOf, words } from "@/core/parsing/kinds";
import { listOfReadable, money } from "@/core/parsing/readEach";
import { pointInTime } from "../pointInTime";

const entry = {
  /** Below zero where the player paid. */
  amount: at("Amount", required(money)),
  /** Of the bet, as a rule. */
  documentId: at("DocumentId", required(integer())),
  /** Of its result. */
  transactionId: at("TransactionId", required(integer())),
  documentTypeName: at("DocumentTypeName", required(words())),
  /** What there was afterwards. */
  balance: at("Balance", required(money)),
  created: at("Created", required(pointInTime)),
  /** Empty where there was none. */
  game: at("Game", words()),
};

/** One movement of the player's bonus money. */
export type BonusHistoryEntry = ValueOf<typeof entry>;

const readAll = listOfReadable(list(entry));

export const parseBonusHistory = ({ details }: JsonMap): readonly BonusHistoryEntry[] =>
  Array.isArray(details) ? readAll(details, "bonus history") : [];
