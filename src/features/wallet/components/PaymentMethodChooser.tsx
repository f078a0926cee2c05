import { type ReactNode, useEffect } from "react";
import { openPage } from "@/core/navigation/openPage";
import type { TypeOf } from "@/core/state/ControllerSource";
import { useController } from "@/core/state/useController";
import type { PaymentSystemModel } from "../payments/PaymentSystemModel";
import type { PlayerPayments } from "../payments/PlayerPayments";
import { trackMethodClick } from "../payments/walletEvents";
import { BalanceKindChooser } from "./BalanceKindChooser";
import { PaymentBannersCarousel } from "./PaymentBannersCarousel";
import { PaymentMethodList } from "./PaymentMethodList";
import { WithdrawalProviders } from "./WithdrawalProviders";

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
  const offered = systems.filter((system) => system[products].includes(balance));
  return (
    <>
      <BalanceKindChooser
        direction={direction}
        current={balance}
        onChoose={(kind) => payment.setProduct(kind)}
      />
      <PaymentMethodList
        systems={offered}
        status={status}
        direction={direction}
        top={
          <>
            <PaymentBannersCarousel systems={offered} direction={direction} onChoose={choose} />
            {direction === "withdrawal" && <WithdrawalProviders />}
            {top}
          </>
        }
        onChoose={choose}
        onReload={payment.load}
      />
    </>
  );
}
