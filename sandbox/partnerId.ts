/**
 * The site's partner id. For this partner, the app knows which payment method a saved card or account
 * belongs to.
 */
export const partnerId = 1;
