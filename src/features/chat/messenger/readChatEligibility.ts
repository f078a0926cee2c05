import type { UserSessionController } from "@/features/auth/UserSessionController";

/** Players whose last deposit is older can only read. */
const maxDays = 10;

interface ChatEligibility {
  readonly isVerified: boolean;
  readonly hasDeposited: boolean;
}

/**
 * Whether the player meets the two conditions for writing in the players' chat. Players who have never
 * deposited meet the second one, too.
 */
export function readChatEligibility({
  profile,
}: Pick<UserSessionController, "profile">): ChatEligibility {
  const { lastDepositTime } = profile.session;
  const days = lastDepositTime ? Math.floor((Date.now() / 1000 - lastDepositTime) / 86_400) : 0;
  return { isVerified: profile.verification.isVerified, hasDeposited: days <= maxDays };
}
