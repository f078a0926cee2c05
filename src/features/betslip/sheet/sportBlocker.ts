import { brandValues } from "@/core/brand/brandValues";
import { openSheet } from "@/core/navigation/openPage";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/** Some brands only take bets from players verified by the national identity service. */
export const isSportBlocked = ({ isLoggedIn, isProfileLoaded, profile }: UserSessionController) =>
  brandValues.needsNationalIdentityCheck &&
  isLoggedIn &&
  isProfileLoaded &&
  !profile.verification.isEkengVerified;

/** Shows how players can verify their identity, instead of what they wanted to open. */
export const showSportBlockerSheet = () => openSheet("SportBlockerSheet");
