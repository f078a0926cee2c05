/*
 * Turns the moments of a registration into analytics calls. Clicks, screen views and the backend's
 * verdict go to the tracker, while a completed sign-up goes to three other services and a form
 * error to the general event log. The functions keep no state: callers pass in the step, the user
 * ID or the backend's answer.
 */
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { appsFlyerAnalytic } from "@/core/analytics/AppsFlyerAnalytic";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readJsonPath } from "@/core/parsing/readJsonPath";

// Analytics get the code or key of an error, not its text: some of the backend's texts repeat what the
// player has typed.

const button = { type: "Button" };

/**
 * `step` counts from 0. Analytics only know two screens: the second step is "reg_step1", any other
 * "reg_step2".
 */
const screenOf = (step: number) => (step === 1 ? "reg_step1" : "reg_step2");

export const trackRegistrationBack = () =>
  analyticsTracker.trackClick({
    ...button,
    id: "registration_back_btn",
    name: "Registration Back",
  });

export const trackRegistrationStep = (step: number) =>
  analyticsTracker.trackScreenView(screenOf(step));

/**
 * The click names the screen it was made on and the one it leads to. Step 1 reports "reg_step1"
 * leading to "reg_step2"; step 0 reports "reg_step2" leading to "reg_step1|reg_step2", both names
 * in one string.
 */
export function trackRegistrationNext(step: number) {
  const next = step === 1 ? "reg_step2" : "reg_step1|reg_step2";
  analyticsTracker.trackClick({
    ...button,
    id: "registration_next_btn",
    name: "Registration Next",
    screen: { name: screenOf(step) },
    destination: { id: next, name: next },
  });
}

export const trackRegistrationSubmit = () =>
  analyticsTracker.trackClick({
    ...button,
    id: "registration_submit_btn",
    name: "Registration Submit",
  });

export function trackSignupCompleted(userId: string) {
  // Has to come before the AppsFlyer event below, which doesn't carry the ID itself.
  appsFlyerAnalytic.setUserId(userId);
  logAnalyticsEvent("signup", { user_id: userId });
  appsFlyerAnalytic.logEvent("signup");
  logMetaAppEvent("CompleteRegistration");
}

export const trackRegistrationSuccess = () =>
  analyticsTracker.trackRegistrationResponse({
    code: "200",
    name: "registration_success",
    triggerAction: "registration_success",
    visualElement: true,
  });

export const trackRegistrationError = ({ errorCode, errorAnalytics }: CustomCorvexAnswer) =>
  analyticsTracker.trackRegistrationResponse({
    code: errorCode,
    name: errorAnalytics,
    triggerAction: "registration_error",
    visualElement: true,
  });

/**
 * The code is the numeric `status` of the answer, or 0 if there is none, so the event has a number
 * either way.
 */
export const trackSignupFormError = (answer: CustomCorvexAnswer) =>
  logAnalyticsEvent("signup_form_error", {
    error_text: answer.errorAnalytics,
    error_code: readJsonPath(answer, ["status"], "number") ?? 0,
  });
