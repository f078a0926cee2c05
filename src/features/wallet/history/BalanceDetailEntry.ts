import type { Json } from "@/core/backend/protocol";
import { at, decimal, integer, list, type ValueOf } from "@/core/parsing/kinds";

const entry = { created: at("Created", integer()), amount: at("Amount", decimal()) };

/** One of the movements that an entry of the history stands for. */
export type BalanceDetailEntry = ValueOf<typeof entry>;

const readList = list(entry);

export const readBalanceDetails = (details: Json | undefined): readonly BalanceDetailEntry[] =>
  Array.isArray(details) ? readList(details, "balance details") : [];
