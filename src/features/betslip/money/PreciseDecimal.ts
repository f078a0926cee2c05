import { Decimal } from "decimal.js";

/**
 * `Decimal` with 200 digits, enough for the win of long bets. A calculation has this precision if its
 * first number is one: the default is 20.
 */
export const PreciseDecimal = Decimal.clone({ precision: 200 });
