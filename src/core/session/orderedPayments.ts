let count = 0;

/** How many payments the player has ordered here, in or out. Their money may come or go a little later. */
export const orderedPayments = (): number => count;

export function countOrderedPayment() {
  count += 1;
}
