import type { Decimal } from "decimal.js";
import { frameValues } from "@/core/brand/frameValues";
import { siteConfig } from "@/core/config/siteConfig";
import type { UserBalance } from "@/features/auth/UserProfile";

/** Whose money a page speaks of. */
export type AppBarBalanceKind = "sport" | "casino";

/** Whether money that waits for a payment is shown apart from the balance. */
const isFrozenBalanceEnabled = () => siteConfig().balances.frozen;

/** What the player can bet with. */
export const availableBalance = ({ balance, frozenBalance }: UserBalance): Decimal =>
  isFrozenBalanceEnabled() ? balance.minus(frozenBalance) : balance;

export function bonusTotal({ bonusBalance, bonusWinBalance, frozenBalance }: UserBalance): Decimal {
  const bonus = bonusBalance.plus(bonusWinBalance);
  return isFrozenBalanceEnabled() ? bonus : bonus.plus(frozenBalance);
}

/** What the app bar shows: the money, and under it what comes on top. */
export function shownAmounts(balance: UserBalance, kind: AppBarBalanceKind) {
  if (kind === "casino" && frameValues.hasCasinoBalance) {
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
