import type { Json } from "@/core/backend/protocol";
import { lenientList, money } from "@/core/parsing/readLenient";
import { at, type Infer, integer, list } from "@/core/parsing/schemas";

const entry = { created: at("Created", integer()), amount: at("Amount", money) };

/** One of the movements that an entry of the balance history sums up. */
export type BalanceDetailEntry = Infer<typeof entry>;

const readList = lenientList(list(entry));

export const readBalanceDetails = (details: Json | undefined): readonly BalanceDetailEntry[] =>
  Array.isArray(details) ? readList(details, "balance details") : [];
