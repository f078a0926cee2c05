import { currentUserId } from "@/core/session/currentUserId";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/**
 * To whom a game belongs that starts now, in which currency; nothing while that isn't known yet. As the
 * key of a game's frame it begins the game anew for others, and for nothing else: neither for a new
 * balance nor after a break of the connection.
 */
export function gameOwner({ profile, isProfileLoaded }: UserSessionController): string | undefined {
  if (currentUserId() === "") return "guest";
  return isProfileLoaded ? `${currentUserId()} ${profile.balance.currency}` : undefined;
}
