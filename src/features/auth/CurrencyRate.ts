import { Decimal } from "decimal.js";
import { type Kind, list, text, type ValueOf } from "@/core/parsing/kinds";
import { listOfReadable } from "@/core/parsing/readEach";
import { asNumber } from "@/core/parsing/singleValues";

/** What isn't a number is worth nothing. */
const amount: Kind<Decimal> = (found) => new Decimal(asNumber(found) ?? 0);

const fields = { currency: text(), amount };

/** What one unit of the player's currency is worth in another. */
export type CurrencyRate = ValueOf<typeof fields>;

export const readCurrencyRates = listOfReadable(list(fields));
