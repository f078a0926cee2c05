import { useEffect, useMemo } from "react";
import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import { openPage } from "@/core/navigation/openPage";
import type { BalanceKind } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { BalanceKindChooser } from "../../components/BalanceKindChooser";
import { PaymentMethodList } from "../../components/PaymentMethodList";
import type { PaymentSystemModel } from "../../payments/PaymentSystemModel";
import { trackMethodClick } from "../../payments/walletEvents";
import { DepositController } from "../DepositController";
import { useDepositStart } from "./useDepositStart";

interface Props {
  /** What the money is for, where whoever opens it knows. */
  readonly balance?: BalanceKind;
}

/** The ways to pay in. */
export function DepositView(props: Props) {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  if (isLoggedIn) return <Methods {...props} />;
  return (
    <EmptyStateView
      drawing="wallet"
      title={translate("WALLET.LOGIN.TITLE")}
      text={translate("WALLET.LOGIN.TEXT")}
      action={{ text: translate("APP_BAR_BALANCE_BUTTON.LOGIN"), onTap: () => openLoginPage() }}
    />
  );
}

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
