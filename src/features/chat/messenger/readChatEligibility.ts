import type { UserSessionController } from "@/features/auth/UserSessionController";

/** In days. Players whose last deposit is older can read the players' chat, but not write in it. */
const maxDays = 10;

interface ChatEligibility {
  readonly isVerified: boolean;
  readonly hasDeposited: boolean;
}

/**
 * Returns whether the player meets the two conditions for writing in the players' chat. `hasDeposited`
 * is only false if the last deposit is too old: new players may write before their first one.
 */
export function readChatEligibility({
  profile,
}: Pick<UserSessionController, "profile">): ChatEligibility {
  const { lastDepositTime } = profile.session;
  const days = lastDepositTime ? Math.floor((Date.now() / 1000 - lastDepositTime) / 86_400) : 0;
  return { isVerified: profile.verification.isVerified, hasDeposited: days <= maxDays };
}
