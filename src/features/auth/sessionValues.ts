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

/** Stores the player's id and login token where the whole app can read them. */
export function setSessionValues({ userId, authToken }: PlayerSession) {
  // The former account's chat token isn't valid for this one.
  if (userId !== currentUserId()) {
    setCurrentJwe();
    setIsAccountKnown(false);
  }
  setCurrentUserId(userId);
  setCurrentAuthToken(authToken);
}

/** Resets all that a login has set for the whole app. */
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
  // The next player starts with the first tabs.
  navigationValues.setValue("betslipIndex", { index: 0 });
  navigationValues.setValue("walletIndex", { index: 0 });
}
