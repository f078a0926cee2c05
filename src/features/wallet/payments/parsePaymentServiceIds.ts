import type { Json, JsonMap } from "@/core/backend/protocol";
import type { PaymentDirection } from "./PaymentSystemModel";

/** The methods that the backend offers the player, by their ids, in its order. */
export type PaymentServiceIds = Readonly<Record<PaymentDirection, readonly number[]>>;

export const parsePaymentServiceIds = ({ deposit, withdraw }: JsonMap): PaymentServiceIds => ({
  deposit: idsOf(deposit),
  withdrawal: idsOf(withdraw),
});

const idsOf = (found: Json | undefined) =>
  Array.isArray(found) ? found.map(Number).filter(Number.isInteger) : [];
