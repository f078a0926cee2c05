let count = 0;

/**
 * Number of deposits and withdrawals that the backend has accepted since the app started. The balance
 * may change a little later.
 */
export const orderedPayments = (): number => count;

export function countOrderedPayment() {
  count += 1;
}
