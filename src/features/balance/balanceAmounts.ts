import { frameValues } from "@/core/brand/frameValues";
import { walletValues } from "@/core/brand/walletValues";
import { availableBalance, bonusTotal } from "@/core/session/availableBalance";
import type { UserBalance } from "@/features/auth/UserProfile";

/** Whose money a page speaks of. */
export type AppBarBalanceKind = "sport" | "casino";

/** What the app bar shows: the money, and under it what comes on top. */
export function shownAmounts(balance: UserBalance, kind: AppBarBalanceKind) {
  if (kind === "casino" && walletValues.hasCasinoBalance) {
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
