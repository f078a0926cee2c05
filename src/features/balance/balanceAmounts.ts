import { frameValues } from "@/core/brand/frameValues";
import { walletValues } from "@/core/brand/walletValues";
import { hasCasino } from "@/core/config/hasCasino";
import { availableBalance, bonusTotal } from "@/core/session/availableBalance";
import type { UserBalance } from "@/features/auth/UserProfile";

/** Which of the player's balances a page is about. */
export type AppBarBalanceKind = "sport" | "casino";

/** The amounts in the app bar: the balance, and below it the bonus money or free bets. */
export function shownAmounts(balance: UserBalance, kind: AppBarBalanceKind) {
  if (kind === "casino" && walletValues.hasCasinoBalance && hasCasino()) {
    return {
      main: balance.casinoBalance,
      second: balance.bonusBalance.plus(balance.bonusWinBalance),
    };
  }
  const showsFreebets = kind === "sport" && frameValues.showsFreebets;
  return {
    main: availableBalance(balance),
    second: showsFreebets ? balance.bonusMoney : bonusTotal(balance),
  };
}
