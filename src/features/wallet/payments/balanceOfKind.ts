import type { Decimal } from "decimal.js";
import type { BalanceKind } from "@/core/navigation/pages";
import { availableBalance } from "@/core/session/availableBalance";
import type { UserBalance } from "@/features/auth/UserProfile";

/** How much the player can withdraw or transfer from this balance. */
export const balanceOfKind = (balance: UserBalance, kind: BalanceKind): Decimal =>
  kind === "casino" ? balance.casinoBalance : availableBalance(balance);
