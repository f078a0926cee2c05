import { availableBalance } from "@/core/session/availableBalance";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import type { BetslipContext } from "../../BetslipContext";
import { BetslipController } from "../../BetslipController";

/**
 * The context that bets outside the slip are checked against: they can only be paid from the main
 * balance.
 */
export function useMainBalance(): BetslipContext {
  const context = useController(BetslipController, ({ context }) => context);
  const profile = useController(UserSessionController, ({ profile }) => profile);
  return { ...context, balance: availableBalance(profile.balance) };
}
