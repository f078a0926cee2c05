import { Decimal } from "decimal.js";
import { lenientList } from "@/core/parsing/readLenient";
import { type Infer, list, type Schema, text } from "@/core/parsing/schemas";
import { asNumber } from "@/core/parsing/singleValues";

/** An invalid amount counts as 0. */
const amount: Schema<Decimal> = (raw) => new Decimal(asNumber(raw) ?? 0);

const fields = { currency: text(), amount };

/** A currency with its exchange rate, `amount`. */
export type CurrencyRate = Infer<typeof fields>;

export const readCurrencyRates = lenientList(list(fields));
