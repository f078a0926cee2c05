import { type ReactNode, useEffect } from "react";
import { openPage } from "@/core/navigation/openPage";
import type { TypeOf } from "@/core/state/ControllerSource";
import { useController } from "@/core/state/useController";
import type { PaymentSystemModel } from "../payments/PaymentSystemModel";
import type { PlayerPayments } from "../payments/PlayerPayments";
import { trackMethodClick } from "../payments/walletEvents";
import { BalanceKindChooser } from "./BalanceKindChooser";
import { PaymentMethodList } from "./PaymentMethodList";

const looks = {
  deposit: { products: "depositProducts", form: "DepositMakeMethod" },
  withdrawal: { products: "withdrawProducts", form: "WithdrawalMakeMethod" },
} as const;

interface Props {
  readonly type: TypeOf<PlayerPayments>;
  /** Scrolls with the methods, before the first. */
  readonly top?: ReactNode;
}

/** The ways to pay in, or to be paid. */
export function PaymentMethodChooser({ type, top }: Props) {
  const payment = useController(type);
  const status = useController(type, (it) => it.status);
  const systems = useController(type, (it) => it.methods.systems);
  const balance = useController(type, (it) => it.balance);
  const { direction } = payment;
  const { products, form } = looks[direction];
  useEffect(() => payment.watch(), [payment]);
  const choose = (system: PaymentSystemModel) => {
    trackMethodClick(direction, system);
    payment.choose(system);
    openPage(form);
  };
  return (
    <>
      <BalanceKindChooser
        direction={direction}
        current={balance}
        onChoose={(kind) => payment.setProduct(kind)}
      />
      <PaymentMethodList
        systems={systems.filter((system) => system[products].includes(balance))}
        status={status}
        direction={direction}
        top={top}
        onChoose={choose}
        onReload={payment.load}
      />
    </>
  );
}
