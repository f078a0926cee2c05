/** The sections on the pages of payment methods, from top to bottom. */
export const paymentSections = ["notice", "banners", "top", "methods", "lending"] as const;

export type PaymentSection = (typeof paymentSections)[number];
