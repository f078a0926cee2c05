import type { JsonObject } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { lenientList, money } from "@/core/parsing/readLenient";
import { at, type Infer, integer, list, object, strippedText } from "@/core/parsing/schemas";

const entry = {
  date: at("Date", integer()),
  documentId: at("DocumentId", integer()),
  inAmount: at("InAmount", money),
  typeName: at("TypeName", strippedText()),
};

const totals = {
  inAmount: at("InAmount", money),
  outAmount: at("OutAmount", money),
  netDeposit: at("NetDeposit", money),
};

/** A deposit or a withdrawal. */
export type NetBalanceEntry = Infer<typeof entry>;

/** The player's total deposits and withdrawals, and the difference. */
export type NetBalanceTotals = Infer<typeof totals>;

const readList = lenientList(list(entry));
const readTotals = object(totals);

export function readNetBalance(data: JsonObject) {
  const found = readJsonPath({ data }, ["details", "Totals"], "object");
  return {
    entries: readList(readJsonPath({ data }, ["details", "Objects"], "list"), "net balance"),
    // Without totals, none are shown: zeros would claim that the player never paid anything.
    totals: found && readTotals(found, "net balance"),
  };
}
