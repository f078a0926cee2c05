import { Decimal } from "decimal.js";
import { asNumber } from "@/core/backend/singleValues";
import { group, type Kind, list, text, type ValueOf } from "@/core/config/kinds";

/** What isn't a number is worth nothing. */
const amount: Kind<Decimal> = (found) => new Decimal(asNumber(found) ?? 0);

const fields = { currency: text(), amount };

/** What one unit of the player's currency is worth in another. */
export type CurrencyRate = ValueOf<typeof fields>;

export const readCurrencyRates = list(group(fields));
