import { useEffect, useState } from "react";
import { useController } from "@/core/state/useController";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { groupMethods } from "../payments/groupMethods";
import type { PaymentGroup } from "../payments/paymentGroups";
import { BalanceKindChooser } from "./BalanceKindChooser";
import { NoPaymentMethods } from "./NoPaymentMethods";
import { PaymentGroupBar } from "./PaymentGroupBar";
import { PaymentSections, type PaymentSectionsProps } from "./PaymentSections";
import { useOfferedMethods } from "./useOfferedMethods";

type Props = Pick<PaymentSectionsProps, "type" | "notice" | "top">;

/** The ways to pay in, or to be paid. */
export function PaymentMethodChooser(props: Props) {
  const { type } = props;
  const payment = useController(type);
  const balance = useController(type, (it) => it.balance);
  const { direction, status, isWaiting, systems } = useOfferedMethods(type);
  const [chosenGroup, setGroup] = useState<PaymentGroup>();
  const { groups, group } = groupMethods(systems, chosenGroup);
  useEffect(() => payment.watch(), [payment]);
  const refreshControl = (
    <PullToRefresh isRefreshing={status === "loading" && !isWaiting} onRefresh={payment.load} />
  );
  return (
    <>
      <BalanceKindChooser
        direction={direction}
        current={balance}
        onChoose={(kind) => payment.setProduct(kind)}
      />
      {/* Most sites have several groups, so their room is kept until the methods are there. */}
      {(systems.length === 0 || groups.length > 1) && (
        <PaymentGroupBar groups={groups} current={group} onSelect={setGroup} />
      )}
      {systems.length > 0 || isWaiting ? (
        <PaymentSections {...props} {...{ direction, group, refreshControl }} />
      ) : (
        <NoPaymentMethods {...{ status, refreshControl }} onRetry={payment.load}>
          {props.notice}
        </NoPaymentMethods>
      )}
    </>
  );
}
