import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import { loginValues } from "@/core/brand/loginValues";
import { buildSettings } from "@/core/config/buildSettings";
import { startRegistration } from "@/core/links/nationalEid";
import { openLoginPage } from "@/core/navigation/loginPages";
import { selectableCurrencyCodes } from "@/core/session/selectableCurrencyCodes";

// What the "Log in" and "Join" buttons for guests do, in the app bar and in the empty betslip.

export const isJoinOffered = () =>
  buildSettings.realMoneyGamingEnabled || !loginValues.joinNeedsRealMoney;

export function onHeaderLoginTap() {
  logAnalyticsEvent("login_header_button");
  logMetaAppEvent("Login_header");
  openLoginPage();
}

/** Without a currency, an account can't be created. */
export function onHeaderJoinNowTap() {
  if (selectableCurrencyCodes().length === 0) return;
  logAnalyticsEvent("signup_header_button");
  analyticsTracker.trackClick({
    id: "signup_header_btn",
    name: "Join Now",
    type: "Button",
    group: "registration_start",
    screen: { name: "home_screen" },
  });
  logMetaAppEvent("RegStart_header");
  startRegistration();
}
