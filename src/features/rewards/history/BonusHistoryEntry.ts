import type { JsonObject } from "@/core/backend/protocol";
import { lenientList, money } from "@/core/parsing/readLenient";
import { at, type Infer, integer, list, required, strippedText } from "@/core/parsing/schemas";
import { pointInTime } from "../pointInTime";

const entry = {
  /** Below zero where the player paid. */
  amount: at("Amount", required(money)),
  /** Of the bet, as a rule. */
  documentId: at("DocumentId", required(integer())),
  /** Of its result. */
  transactionId: at("TransactionId", required(integer())),
  documentTypeName: at("DocumentTypeName", required(strippedText())),
  /** What there was afterwards. */
  balance: at("Balance", required(money)),
  created: at("Created", required(pointInTime)),
  /** Empty where there was none. */
  game: at("Game", strippedText()),
};

/** One movement of the player's bonus money. */
export type BonusHistoryEntry = Infer<typeof entry>;

const readAll = lenientList(list(entry));

export const parseBonusHistory = ({ details }: JsonObject): readonly BonusHistoryEntry[] =>
  Array.isArray(details) ? readAll(details, "bonus history") : [];
