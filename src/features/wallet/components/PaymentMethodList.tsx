import type { TypeOf } from "@/core/state/ControllerSource";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { groupMethods } from "../payments/groupMethods";
import type { PlayerPayments } from "../payments/PlayerPayments";
import type { PaymentGroup } from "../payments/paymentGroups";
import { PaymentMethodRow } from "./PaymentMethodRow";
import { useOfferedMethods } from "./useOfferedMethods";

interface Props {
  readonly type: TypeOf<PlayerPayments>;
  readonly group: PaymentGroup;
}

/** The ways to pay in or out, of one kind. */
export function PaymentMethodList({ type, group }: Props) {
  const { direction, isWaiting, systems, choose } = useOfferedMethods(type);
  useSectionWait(isWaiting);
  return groupMethods(systems, group).shown.map((system, index) => (
    <PaymentMethodRow
      // biome-ignore lint/suspicious/noArrayIndexKey: the backend may offer a method twice.
      key={`${system.paymentId} ${index}`}
      system={system}
      direction={direction}
      onChoose={choose}
    />
  ));
}
