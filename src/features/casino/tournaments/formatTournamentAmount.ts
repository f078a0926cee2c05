import type { Decimal } from "decimal.js";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import type { Tournament } from "./Tournament";

/** A sum of a tournament, which has a currency of its own. */
export function formatTournamentAmount(amount: Decimal, tournament: Tournament): string {
  const currency = tournament.currency || undefined;
  return appendCurrencySymbol(formatAmount(amount, { currency }), { currency });
}
