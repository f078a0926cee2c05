import type { Command, JsonObject } from "@/core/backend/protocol";
import type { PaymentOrder } from "../payments/PlayerPayments";

/** All that the way to a withdrawal has to know of it. */
export interface WithdrawalOrder extends Command, PaymentOrder {
  readonly params: JsonObject & { readonly payee: JsonObject };
  /** Without a currency sign, for the statistics. */
  readonly amount: string;
  /** Whatever an answer says from then on, a fee included, is of a withdrawal that is ordered. */
  isFinal: boolean;
}
