/*
 * Shows what a deposit with the chosen method involves: the balance, the fee if there is one, and
 * a shop picker for methods with shops. `DepositController` supplies the balance kind and the
 * notifier of the chosen method. The kind goes through `usePaymentBalance` to become the amount of
 * the first row and also picks its label. `ChosenMethodPage` gets the controller class and wraps
 * these rows as its children.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { BetShopField } from "../components/BetShopField";
import { ChosenMethodPage } from "../components/ChosenMethodPage";
import { isSaid } from "../components/describeLimits";
import { usePaymentBalance } from "../components/usePaymentBalance";
import { DepositController } from "../deposit/DepositController";
import type { DudShopOffice } from "../payments/BetShops";

/** The form of the payment method that the player has chosen for a deposit. */
export function DepositMakeMethod() {
  const deposit = useController(DepositController);
  const kind = useController(DepositController, (it) => it.balance);
  // `chosen` is a notifier of its own, so it has its own subscription beside the controller's. The
  // result can be undefined, hence the `?.` on each use below.
  const system = useNotifier(deposit.chosen, (it) => it.system);
  const balance = usePaymentBalance(kind);
  // Falls back to a string, so that `isSaid` and the row never have to handle undefined.
  const fee = system?.info.depositFee ?? "";
  return (
    <ChosenMethodPage type={DepositController}>
      <View style={styles.lines}>
        <AmountRow
          label={translate(
            `WALLET.DEPOSIT.DEPOSIT_MAKE_METHOD.${kind === "casino" ? "BALANCE_CASINO" : "BALANCE"}`,
          )}
          amount={balance}
          testID="DepositMakeMethod_Row_BALANCE"
        />
        {isSaid(fee) && (
          <AmountRow
            label={translate("WALLET.DEPOSIT.DEPOSIT_MAKE_METHOD.FEE")}
            amount={fee}
            testID="DepositMakeMethod_Text_FEE"
          />
        )}
      </View>
      {system?.hasDudShops && <Shops />}
    </ChosenMethodPage>
  );
}

/**
 * The shops where players can pay in cash. Each of them accepts the deposit, so the choice isn't sent.
 */
function Shops() {
  const { shops } = useController(DepositController);
  // Kept only in this component: the pick is gone once the chosen method no longer has shops and
  // the field unmounts.
  const [shop, setShop] = useState<DudShopOffice>();
  return (
    <BetShopField
      shops={shops}
      value={shop}
      label={translate("WALLET.DEPOSIT_REQUEST.DUD_SHOPS.SELECT_TITLE")}
      hint={translate("WALLET.DEPOSIT_REQUEST.DUD_SHOPS.SELECT_HINT")}
      onChanged={setShop}
    />
  );
}

const styles = StyleSheet.create({ lines: { paddingHorizontal: 8 } });
