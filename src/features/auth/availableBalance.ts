import type { Decimal } from "decimal.js";
import { siteConfig } from "@/core/config/siteConfig";
import type { UserBalance } from "./UserProfile";

/** Whether money that waits for a payment is shown apart from the balance. */
const isFrozenBalanceEnabled = () => siteConfig().balances.frozen;

/** What the player can bet with. */
export const availableBalance = ({ balance, frozenBalance }: UserBalance): Decimal =>
  isFrozenBalanceEnabled() ? balance.minus(frozenBalance) : balance;

export function bonusTotal({ bonusBalance, bonusWinBalance, frozenBalance }: UserBalance): Decimal {
  const bonus = bonusBalance.plus(bonusWinBalance);
  return isFrozenBalanceEnabled() ? bonus : bonus.plus(frozenBalance);
}
