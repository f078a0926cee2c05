/**
 * The site's partner id: one for which the app knows the payment methods of saved cards and accounts.
 */
export const partnerId = 1;
