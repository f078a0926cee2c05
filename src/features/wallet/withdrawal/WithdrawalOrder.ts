import type { Command, JsonMap } from "@/core/backend/protocol";
import type { PaymentReturn } from "../payments/buildWalletReturnUrl";
import type { PaymentSystemModel } from "../payments/PaymentSystemModel";

/** A withdrawal as the player wanted it when they tapped the button. */
export interface WithdrawalOrder extends Command {
  readonly params: JsonMap & { readonly payee: JsonMap };
  readonly system: PaymentSystemModel;
  readonly wayBack: PaymentReturn;
  /** Without a currency sign, for the statistics. */
  readonly amount: string;
  /** Whatever an answer says from then on, a fee included, is of a withdrawal that is ordered. */
  isFinal: boolean;
}
