import type { JsonObject } from "@/core/backend/protocol";
import { lenientList, money } from "@/core/parsing/readLenient";
import { at, type Infer, integer, list, required, strippedText } from "@/core/parsing/schemas";
import { pointInTime } from "../pointInTime";

const entry = {
  /** Negative if the player paid. */
  amount: at("Amount", required(money)),
  /** Usually the bet's id. */
  documentId: at("DocumentId", required(integer())),
  /** The transaction that settled the bet. */
  transactionId: at("TransactionId", required(integer())),
  documentTypeName: at("DocumentTypeName", required(strippedText())),
  /** The bonus money after the movement. */
  balance: at("Balance", required(money)),
  created: at("Created", required(pointInTime)),
  /** Empty if the movement belongs to no game. */
  game: at("Game", strippedText()),
};

/** One movement of the player's bonus money. */
export type BonusHistoryEntry = Infer<typeof entry>;

const readAll = lenientList(list(entry));

export const parseBonusHistory = ({ details }: JsonObject): readonly BonusHistoryEntry[] =>
  Array.isArray(details) ? readAll(details, "bonus history") : [];
