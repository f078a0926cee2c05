/*
 * Weighs a stake against the player's balances and the brand's demand for a proved identity. Who
 * has nothing to bet with is sent to deposit first, and to verify only later.
 */
import type { Decimal } from "decimal.js";
import { betslipValues } from "@/core/brand/betslipValues";
import { availableBalance } from "@/core/session/availableBalance";
import type { UserProfile } from "@/features/auth/UserProfile";

/** Whether the player has to deposit or verify their identity before they can stake this amount. */
export function findStakeObstacle(
  { balance, verification }: Pick<UserProfile, "balance" | "verification">,
  amount: Decimal,
  isForVerification: boolean,
): "deposit" | "verify" | undefined {
  const available = availableBalance(balance);
  const mustVerify = betslipValues.asksForVerification && !verification.isVerified;
  if (isForVerification) return mustVerify && !available.isZero() ? "verify" : undefined;
  if (available.isZero()) return "deposit";
  if (mustVerify) return "verify";
  // One balance has to cover the whole amount: with 10 and 20, a stake of 15 passes and 25
  // doesn't.
  return available.lt(amount) && balance.sportBonus.lt(amount) ? "deposit" : undefined;
}
