import type { JsonMap } from "@/core/backend/protocol";
import { at, group, integer, list, type ValueOf, words } from "@/core/parsing/kinds";
import { listOfReadable, money } from "@/core/parsing/readEach";
import { readJsonPath } from "@/core/parsing/readJsonPath";

const entry = {
  date: at("Date", integer()),
  documentId: at("DocumentId", integer()),
  inAmount: at("InAmount", money),
  typeName: at("TypeName", words()),
};

const totals = {
  inAmount: at("InAmount", money),
  outAmount: at("OutAmount", money),
  netDeposit: at("NetDeposit", money),
};

/** A deposit or a withdrawal. */
export type NetBalanceEntry = ValueOf<typeof entry>;

/** What the player has paid in and taken out in all, and the difference. */
export type NetBalanceTotals = ValueOf<typeof totals>;

const readList = listOfReadable(list(entry));
const readTotals = group(totals);

export function readNetBalance(data: JsonMap) {
  const found = readJsonPath({ data }, ["details", "Totals"], "map");
  return {
    entries: readList(readJsonPath({ data }, ["details", "Objects"], "list"), "net balance"),
    // Zeros would say that nobody ever paid anything.
    totals: found && readTotals(found, "net balance"),
  };
}
