import type { Decimal } from "decimal.js";

/** An amount as events carry it. One that nobody knows is 0: an event with NaN ends the app on iPhones. */
export const eventAmount = (amount: Decimal): number => (amount.isNaN() ? 0 : amount.toNumber());
