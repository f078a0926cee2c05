/**
 * What stands on the pages of payment methods, from top to bottom. The "start" is empty: it has all
 * others wait for the methods, since the tabs above may go when they come.
 */
export const paymentSections = ["start", "notice", "banners", "top", "methods", "lending"] as const;

export type PaymentSection = (typeof paymentSections)[number];
