import type { Decimal } from "decimal.js";

/**
 * An amount as events carry it. An unknown one is sent as 0, since NaN in an event crashes the app on
 * iPhones.
 */
export const eventAmount = (amount: Decimal): number => (amount.isNaN() ? 0 : amount.toNumber());
