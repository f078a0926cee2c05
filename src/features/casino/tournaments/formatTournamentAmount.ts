/*
 * Formats the number first and then adds the symbol, with the same currency for both.
 */
import type { Decimal } from "decimal.js";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import type { Tournament } from "./Tournament";

/** Formats an amount in the tournament's own currency. */
export function formatTournamentAmount(amount: Decimal, tournament: Tournament): string {
  // An empty code is passed on as no currency at all.
  const currency = tournament.currency || undefined;
  return appendCurrencySymbol(formatAmount(amount, { currency }), { currency });
}
