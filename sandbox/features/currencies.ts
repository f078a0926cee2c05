/*
 * Offers the currencies as the source `config.currency` and converts amounts between them.
 */
import { ItemStore } from "../ItemStore";
import type { World } from "../World";

/** `rate` is what one euro buys. */
const all = [
  { id: 1, name: "Euro", iso_long: "EUR", rounding: 2, rate: 1 },
  { id: 2, name: "US Dollar", iso_long: "USD", rounding: 2, rate: 1.08 },
  { id: 3, name: "Pound Sterling", iso_long: "GBP", rounding: 2, rate: 0.86 },
];

export function convert(amount: number, from: string, to: string): number {
  // Unknown codes count like the euro.
  const rateOf = (code: string) => all.find(({ iso_long }) => iso_long === code)?.rate ?? 1;
  // By way of the euro, without rounding: 100 USD are 100 / 1.08 * 0.86, about 79.63 GBP.
  return (amount / rateOf(from)) * rateOf(to);
}

export function currencies(world: World) {
  const store = new ItemStore(["currency"]);
  for (const currency of all) store.add(currency);
  world.source("config.currency", () => store);
}
