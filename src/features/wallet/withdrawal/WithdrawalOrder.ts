import type { Command, JsonObject } from "@/core/backend/protocol";
import type { PaymentOrder } from "../payments/PlayerPayments";

/** A withdrawal on its way through `WithdrawalFlow`. */
export interface WithdrawalOrder extends Command, PaymentOrder {
  readonly params: JsonObject & { readonly payee: JsonObject };
  /** Without a currency sign, for analytics. */
  readonly amount: string;
  /**
   * True once the actual order is sent. From then on, every answer is about a withdrawal that was
   * ordered, even if it names a fee.
   */
  isFinal: boolean;
}
