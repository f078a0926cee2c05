import type { UserSessionController } from "@/features/auth/UserSessionController";

/** Players who deposited longer ago than this read along. */
const maxDays = 10;

interface ChatEligibility {
  readonly isVerified: boolean;
  readonly hasDeposited: boolean;
}

/** What a player has of that which writing to others takes. Who never deposited has nothing to renew. */
export function readChatEligibility({
  profile,
}: Pick<UserSessionController, "profile">): ChatEligibility {
  const { lastDepositTime } = profile.session;
  const days = lastDepositTime ? Math.floor((Date.now() / 1000 - lastDepositTime) / 86_400) : 0;
  return { isVerified: profile.verification.isVerified, hasDeposited: days <= maxDays };
}
