/*
 * Shows the shared chooser of payment methods, bound to the controller for deposits. Before the
 * player picks one, it hands the wanted balance to that controller and starts the checks of limits
 * and terms.
 */
import { useEffect } from "react";
import type { BalanceKind } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { DepositBonusOffers } from "@/features/rewards/bonuses/components/DepositBonusOffers";
import { PaymentMethodChooser } from "../../components/PaymentMethodChooser";
import { WalletVerificationNotice } from "../../components/WalletVerificationNotice";
import { DepositController } from "../DepositController";
import { useDepositStart } from "./useDepositStart";

interface Props {
  /** The balance to deposit to, if the caller knows it. */
  readonly balance?: BalanceKind;
}

/**
 * Created once, as they depend on no props: React gets the same element on each render and can
 * skip its subtree.
 */
const notice = <WalletVerificationNotice direction="deposit" />;
const bonuses = <DepositBonusOffers />;

/** The payment methods for deposits. */
export const DepositView = (props: Props) => (
  <PlayersOnly>
    <Methods {...props} />
  </PlayersOnly>
);

/**
 * A component of its own, so that its hooks run only when `PlayersOnly` renders its children.
 */
function Methods({ balance = "sport" }: Props) {
  const deposit = useController(DepositController);
  useEffect(() => deposit.setProduct(balance), [deposit, balance]);
  useDepositStart();
  return <PaymentMethodChooser type={DepositController} notice={notice} top={bonuses} />;
}
