let count = 0;

/**
 * Number of deposits, withdrawals and transfers that the backend has accepted, or may have, since the app
 * started, and of withdrawals taken back. The balance may change a little later.
 */
export const orderedPayments = (): number => count;

export function countOrderedPayment() {
  count += 1;
}
