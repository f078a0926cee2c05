/** The kinds of payment methods, each a tab. The first one holds all. */
const names = [
  "ALL",
  "CARDS",
  "WALLET",
  "VOUCHER",
  "CRYPTO",
  "BANK_TRANSFER",
  "OPEN_BANKING",
  "QR",
  "MOBILE",
  "CASH",
  "AGENT",
] as const;

export interface PaymentGroup {
  readonly id: number;
  /** The key of its name. */
  readonly key: string;
}

export const paymentGroups: readonly PaymentGroup[] = names.map((name, id) => ({
  id,
  key: `WALLET.PAYMENT_GROUP.${name}`,
}));
