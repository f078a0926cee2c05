import { availableBalance } from "@/core/session/availableBalance";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import type { BetslipContext } from "../../BetslipContext";
import { BetslipController } from "../../BetslipController";

/** What a bet beside the slip is checked against: it's paid with what is free on the main balance. */
export function useMainBalance(): BetslipContext {
  const context = useController(BetslipController, ({ context }) => context);
  const profile = useController(UserSessionController, ({ profile }) => profile);
  return { ...context, balance: availableBalance(profile.balance) };
}
