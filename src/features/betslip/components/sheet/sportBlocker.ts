import { brandValues } from "@/core/brand/brandValues";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/** Some brands take bets only from players whom the national identity service knows. */
export const isSportBlocked = ({ isLoggedIn, isProfileLoaded, profile }: UserSessionController) =>
  brandValues.needsNationalIdentityCheck &&
  isLoggedIn &&
  isProfileLoaded &&
  !profile.verification.isEkengVerified;

export const showSportBlocker = () =>
  showAlert(translate("BLOCKERS.SPORT_BLOCKER.VERIFICATION_REQUIRED"));
