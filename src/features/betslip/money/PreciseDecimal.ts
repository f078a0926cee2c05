import { Decimal } from "decimal.js";

/** Has room for all digits of what a long bet wins. Decimals keep 20 unless a calculation begins with it. */
export const PreciseDecimal = Decimal.clone({ precision: 200 });
