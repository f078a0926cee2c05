/*
 * Shows the withdrawable lines for the chosen withdrawal method and, if that method has shops, a
 * field to pick one. The picked shop is kept in `WithdrawalController`, whereas the deposit form
 * holds its shop in local state.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetShopField } from "../components/BetShopField";
import { ChosenMethodPage } from "../components/ChosenMethodPage";
import { WithdrawableLines } from "../withdrawal/components/WithdrawableLines";
import { WithdrawalController } from "../withdrawal/WithdrawalController";

/** The form of the payment method that the player has chosen for a withdrawal. */
export function WithdrawalMakeMethod() {
  const withdrawal = useController(WithdrawalController);
  // Selected separately, so that the field shows the new shop after `setShop` has changed it in
  // the controller.
  const shop = useController(WithdrawalController, (it) => it.shop);
  // Can be undefined; the shop field is left out then.
  const system = useNotifier(withdrawal.chosen, (it) => it.system);
  return (
    <ChosenMethodPage type={WithdrawalController}>
      <WithdrawableLines />
      {system?.hasDudShops && (
        <BetShopField
          shops={withdrawal.shops}
          value={shop}
          label={translate("WALLET.WITHDRAWAL_REQUEST.DUD_SHOPS.SELECT_TITLE")}
          hint={translate("WALLET.WITHDRAWAL_REQUEST.DUD_SHOPS.SELECT_HINT")}
          onChanged={(next) => withdrawal.setShop(next)}
        />
      )}
    </ChosenMethodPage>
  );
}
