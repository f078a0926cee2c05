/*
 * Lists the parts of the balance, with a `BalanceLineItem` for each. The available balance comes
 * first and is shown in any case; the others depend on the site's configuration or, for the
 * casino, on `hasCasinoBalance`. The amounts are either fields of the balance or worked out from
 * it by the session's helpers.
 */
import { StyleSheet, View } from "react-native";
import { walletValues } from "@/core/brand/walletValues";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { amountOnHold, availableBalance, bonusTotal } from "@/core/session/availableBalance";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { hasCasinoBalance } from "@/features/wallet/payments/hasCasinoBalance";
import { BalanceLineItem } from "./BalanceLineItem";

const textOf = (name: string) => translate(`USER.USER_WIDGET.${name}`);

/** All parts of the player's balance. */
export function UserBalanceWidget() {
  const balance = useController(UserSessionController, ({ profile }) => profile.balance);
  // These flags belong to the site and not to the player, so a part that is switched on appears
  // even when its amount is zero.
  const shown = siteConfig().balances;
  // The brand's `hasCasinoBalance` only picks the label of the first line. The function of the
  // same name also looks at the balance and decides whether the casino line follows.
  return (
    <View style={styles.lines}>
      <BalanceLineItem
        isMain
        label={textOf(walletValues.hasCasinoBalance ? "BALANCE_SPORT" : "BALANCE")}
        amount={availableBalance(balance)}
      />
      {hasCasinoBalance("withdrawal", balance) && (
        <BalanceLineItem isMain label={textOf("BALANCE_CASINO")} amount={balance.casinoBalance} />
      )}
      {shown.bonus && (
        <BalanceLineItem label={textOf("BONUS_BALANCE")} amount={bonusTotal(balance)} />
      )}
      {shown.frozen && (
        <BalanceLineItem label={textOf("FROZEN_DEPOSIT")} amount={amountOnHold(balance)} />
      )}
      {shown.sportBonus && (
        <BalanceLineItem label={textOf("SPORT_BONUS")} amount={balance.sportBonus} />
      )}
      {shown.freebet && (
        <BalanceLineItem
          label={textOf("FREEBET_BALANCE")}
          amount={balance.bonusMoney}
          icon="gift"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ lines: { gap: 4 } });
