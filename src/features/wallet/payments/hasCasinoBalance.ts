import { walletValues } from "@/core/brand/walletValues";
import { hasCasino } from "@/core/config/hasCasino";
import type { UserBalance } from "@/features/auth/UserProfile";
import type { PaymentDirection } from "./PaymentSystemModel";

/**
 * Whether money can be paid into a separate balance for the casino, or out of it. Most brands have one
 * balance for everything. Players without the casino can still withdraw what they have left there.
 */
export const hasCasinoBalance = (
  direction: PaymentDirection,
  { casinoBalance }: Pick<UserBalance, "casinoBalance">,
): boolean =>
  walletValues.hasCasinoBalance &&
  (hasCasino() || (direction === "withdrawal" && !casinoBalance.isZero()));
