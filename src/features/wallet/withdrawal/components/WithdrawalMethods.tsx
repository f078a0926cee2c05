/*
 * Shows the payment methods that can pay out from the balance chosen at the top. The chooser
 * writes the balance to `WithdrawalController`, which feeds it back here and so filters the list
 * anew. A tap on a method stores it in the same controller and opens the page for the order.
 */
import { useMemo } from "react";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { BalanceKindChooser } from "../../components/BalanceKindChooser";
import { PaymentMethodList } from "../../components/PaymentMethodList";
import type { PaymentSystemModel } from "../../payments/PaymentSystemModel";
import { trackMethodClick } from "../../payments/walletEvents";
import { WithdrawalController } from "../WithdrawalController";
import { VerificationWarningBanner } from "./VerificationWarningBanner";

/** The ways to be paid. */
export function WithdrawalMethods() {
  const withdrawal = useController(WithdrawalController);
  const status = useController(WithdrawalController, ({ methods }) => methods.status);
  const all = useController(WithdrawalController, ({ methods }) => methods.systems);
  const balance = useController(WithdrawalController, (it) => it.balance);
  // With "casino" as the balance, a method whose `withdrawProducts` holds only "sport" drops out.
  // The result is kept until `all` or `balance` changes, so the controller's list has to be
  // replaced, not altered in place, for a change to show.
  const systems = useMemo(
    () => all.filter(({ withdrawProducts }) => withdrawProducts.includes(balance)),
    [all, balance],
  );
  const choose = (system: PaymentSystemModel) => {
    trackMethodClick("withdrawal", system);
    // Comes before the page opens, so that the method is already chosen when that page first
    // renders.
    withdrawal.choose(system);
    openPage("WithdrawalMakeMethod");
  };
  return (
    <>
      <VerificationWarningBanner />
      <BalanceKindChooser
        direction="withdrawal"
        current={balance}
        onChoose={(kind) => withdrawal.setProduct(kind)}
      />
      <PaymentMethodList
        systems={systems}
        status={status}
        direction="withdrawal"
        onChoose={choose}
        onReload={withdrawal.load}
      />
    </>
  );
}
