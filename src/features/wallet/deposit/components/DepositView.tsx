import { useEffect, useMemo } from "react";
import { openPage } from "@/core/navigation/openPage";
import type { BalanceKind } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { BalanceKindChooser } from "../../components/BalanceKindChooser";
import { PaymentMethodList } from "../../components/PaymentMethodList";
import { PlayersOnly } from "../../components/PlayersOnly";
import type { PaymentSystemModel } from "../../payments/PaymentSystemModel";
import { trackMethodClick } from "../../payments/walletEvents";
import { DepositController } from "../DepositController";
import { useDepositStart } from "./useDepositStart";

interface Props {
  /** What the money is for, where whoever opens it knows. */
  readonly balance?: BalanceKind;
}

/** The ways to pay in. */
export const DepositView = (props: Props) => (
  <PlayersOnly>
    <Methods {...props} />
  </PlayersOnly>
);

function Methods({ balance: wanted }: Props) {
  const deposit = useController(DepositController);
  const status = useController(DepositController, (it) => it.status);
  const all = useController(DepositController, ({ methods }) => methods.systems);
  const balance = useController(DepositController, (it) => it.balance);
  const systems = useMemo(
    () => all.filter(({ depositProducts }) => depositProducts.includes(balance)),
    [all, balance],
  );
  useEffect(() => deposit.setProduct(wanted ?? "sport"), [deposit, wanted]);
  useEffect(() => deposit.watch(), [deposit]);
  useDepositStart();
  const choose = (system: PaymentSystemModel) => {
    trackMethodClick("deposit", system);
    deposit.choose(system);
    openPage("DepositMakeMethod");
  };
  return (
    <>
      <BalanceKindChooser
        direction="deposit"
        current={balance}
        onChoose={(kind) => deposit.setProduct(kind)}
      />
      <PaymentMethodList
        systems={systems}
        status={status}
        direction="deposit"
        onChoose={choose}
        onReload={deposit.load}
      />
    </>
  );
}
