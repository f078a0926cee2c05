import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { outsideServices } from "@/core/platform/outsideServices";
import { appsFlyerAnalytic } from "./AppsFlyerAnalytic";

/** Player data for the analytics services. */
export interface AnalyticsUser {
  readonly userId: string;
  readonly currency: string;
  readonly gender: string;
}

let userId = "";

/** Empty for guests, and after a login until the profile has arrived. */
export const analyticsUserId = (): string => userId;

/** Adds this player's id to all further events. Without an argument, they get none. */
export function setAnalyticsUser(user?: AnalyticsUser) {
  userId = user?.userId ?? "";
  appsFlyerAnalytic.setUserId(userId);
  const { analytics } = outsideServices();
  if (!user) return analytics.setUser(undefined, {});
  analytics.setUser(userId, {
    userid: userId,
    currency: user.currency,
    gender: user.gender,
    locale: languageCodeFor("short"),
    timezone: describeOffset(-new Date().getTimezoneOffset()),
  });
}

/** A UTC offset in minutes as "+05:30". */
function describeOffset(minutes: number) {
  const distance = Math.abs(minutes);
  const parts = [Math.floor(distance / 60), distance % 60];
  return (minutes < 0 ? "-" : "+") + parts.map((part) => String(part).padStart(2, "0")).join(":");
}
