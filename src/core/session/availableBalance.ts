import type { Decimal } from "decimal.js";
import { siteConfig } from "@/core/config/siteConfig";

/** What a player's money consists of. */
interface Balance {
  readonly balance: Decimal;
  readonly frozenBalance: Decimal;
}

interface Bonus {
  readonly bonusBalance: Decimal;
  readonly bonusWinBalance: Decimal;
  readonly frozenBalance: Decimal;
}

/** Whether money that waits for a payment is shown apart from the balance. */
const isFrozenBalanceEnabled = () => siteConfig().balances.frozen;

/** What the player can bet with. */
export const availableBalance = ({ balance, frozenBalance }: Balance): Decimal =>
  isFrozenBalanceEnabled() ? balance.minus(frozenBalance) : balance;

export function bonusTotal({ bonusBalance, bonusWinBalance, frozenBalance }: Bonus): Decimal {
  const bonus = bonusBalance.plus(bonusWinBalance);
  return isFrozenBalanceEnabled() ? bonus : bonus.plus(frozenBalance);
}
