import { currentCurrency } from "@/core/session/currentCurrency";

const symbols = new Map([
  ["UAH", "₴"],
  ["CAD", "$"],
  ["USD", "$"],
  ["AMD", "֏"],
  ["EUR", "€"],
  ["GHS", "₵"],
  ["IDR", "Rp"],
  ["KZT", "₸"],
  ["KES", "KSh"],
  ["MYR", "RM"],
  ["RUB", "₽"],
  ["THB", "฿"],
  ["VND", "₫"],
  ["BRL", "R$"],
  ["PEN", "S/"],
  ["KRW", "₩"],
  ["GBP", "£"],
  ["RON", "Lei"],
  ["TRY", "₺"],
  ["KZQ", "KZQ"],
  ["ZAR", "R"],
  ["BGN", "лв"],
  ["V01", "USDT"],
  ["AOA", "Kz"],
  ["NGN", "₦"],
  ["HTG", "G"],
  ["PHP", "₱"],
  ["XAF", "F"],
  ["XOF", "F"],
]);

/** The symbol of a currency, by default the player's own; its code if it has no symbol. */
export const currencySymbol = (code = currentCurrency()): string => symbols.get(code) ?? code;
