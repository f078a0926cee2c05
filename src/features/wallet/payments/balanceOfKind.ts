import type { Decimal } from "decimal.js";
import type { BalanceKind } from "@/core/navigation/pages";
import { availableBalance } from "@/core/session/availableBalance";
import type { UserBalance } from "@/features/auth/UserProfile";

/** What the player can pay or move from there. */
export const balanceOfKind = (balance: UserBalance, kind: BalanceKind): Decimal =>
  kind === "casino" ? balance.casinoBalance : availableBalance(balance);
