import { brandValues } from "@/core/brand/brandValues";
import { openSheet } from "@/core/navigation/openPage";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/** Some brands take bets only from players whom the national identity service knows. */
export const isSportBlocked = ({ isLoggedIn, isProfileLoaded, profile }: UserSessionController) =>
  brandValues.needsNationalIdentityCheck &&
  isLoggedIn &&
  isProfileLoaded &&
  !profile.verification.isEkengVerified;

/** Says how to prove it, in place of what the player wanted to do. */
export const showSportBlockerSheet = () => openSheet("SportBlockerSheet");
