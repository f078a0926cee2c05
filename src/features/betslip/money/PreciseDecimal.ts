import { Decimal } from "decimal.js";

/**
 * `Decimal` with 200 digits, enough for the win of long bets. An operation has the precision of its
 * first operand, so that has to be a `PreciseDecimal`: others have 20 digits.
 */
export const PreciseDecimal = Decimal.clone({ precision: 200 });
