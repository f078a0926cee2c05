import { setAnalyticsUser } from "@/core/analytics/analyticsUser";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { navigationValues } from "@/core/navigation/navigationValues";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentJwe } from "@/core/session/currentJwe";
import { currentUserId, setCurrentUserId } from "@/core/session/currentUserId";
import { setIsAccountKnown } from "@/core/session/isAccountKnown";
import { setIsBonusAllowed } from "@/core/session/isBonusAllowed";
import { setIsChildSession } from "@/core/session/isChildSession";
import { setIsUserVerified } from "@/core/session/isUserVerified";
import { setParentCurrency } from "@/core/session/parentCurrency";
import { setProvenUserId } from "@/core/session/provenUserId";
import type { PlayerSession } from "./PlayerSession";

/** Tells the whole app who is logged in. */
export function setSessionValues({ userId, authToken }: PlayerSession) {
  // The last account's proof is none of this one's.
  if (userId !== currentUserId()) {
    setCurrentJwe();
    setIsAccountKnown(false);
  }
  setCurrentUserId(userId);
  setCurrentAuthToken(authToken);
}

/** Tells the whole app that nobody is. */
export function clearSessionValues() {
  setAnalyticsUser();
  setCurrentUserId();
  setCurrentAuthToken();
  setCurrentJwe();
  setIsAccountKnown();
  setProvenUserId();
  setIsChildSession();
  setIsUserVerified();
  setIsBonusAllowed();
  setParentCurrency();
  setCurrentCurrency(partnerConfig().currency);
  // The next player needn't find these where the last one left them.
  navigationValues.setValue("betslipIndex", { index: 0 });
  navigationValues.setValue("walletIndex", { index: 0 });
}
