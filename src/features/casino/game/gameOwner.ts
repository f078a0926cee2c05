import { currentUserId } from "@/core/session/currentUserId";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/**
 * The player and currency that a new game belongs to; `undefined` while the profile loads. As the React
 * key of a game it restarts the game for another player or currency, but not for a new balance or after
 * a reconnect.
 */
export function gameOwner({ profile, isProfileLoaded }: UserSessionController): string | undefined {
  if (currentUserId() === "") return "guest";
  return isProfileLoaded ? `${currentUserId()} ${profile.balance.currency}` : undefined;
}
