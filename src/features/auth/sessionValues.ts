import { setAnalyticsUser } from "@/core/analytics/analyticsUser";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentJwe } from "@/core/session/currentJwe";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { setIsChildSession } from "@/core/session/isChildSession";
import { setParentCurrency } from "@/core/session/parentCurrency";
import type { PlayerSession } from "./PlayerSession";

/** Tells the whole app who is logged in. */
export function setSessionValues({ userId, authToken }: PlayerSession) {
  setCurrentUserId(userId);
  setCurrentAuthToken(authToken);
}

/** Tells the whole app that nobody is. */
export function clearSessionValues() {
  setAnalyticsUser();
  setCurrentUserId();
  setCurrentAuthToken();
  setCurrentJwe();
  setIsChildSession();
  setParentCurrency();
  setCurrentCurrency(partnerConfig().currency);
}
