import type { Json } from "@/core/backend/protocol";
import { at, integer, list, type ValueOf } from "@/core/parsing/kinds";
import { listOfReadable, money } from "@/core/parsing/readEach";

const entry = { created: at("Created", integer()), amount: at("Amount", money) };

/** One of the movements that an entry of the history stands for. */
export type BalanceDetailEntry = ValueOf<typeof entry>;

const readList = listOfReadable(list(entry));

export const readBalanceDetails = (details: Json | undefined): readonly BalanceDetailEntry[] =>
  Array.isArray(details) ? readList(details, "balance details") : [];
