/*
 * Logs a payout of points to analytics: the click, then success or failure. The user id is read at
 * each call, and a failure adds the errorAnalytics of the backend's answer.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { currentUserId } from "@/core/session/currentUserId";

export const trackNftWithdrawalClick = () =>
  logAnalyticsEvent("bonuses_withdrawal_click", { user_id: currentUserId() });

export const trackNftWithdrawalSuccess = () =>
  logAnalyticsEvent("bonuses_withdrawal_success", { user_id: currentUserId() });

export const trackNftWithdrawalError = ({
  errorAnalytics,
}: Pick<CustomCorvexAnswer, "errorAnalytics">) =>
  logAnalyticsEvent("bonuses_withdrawal_error", {
    user_id: currentUserId(),
    error_text: errorAnalytics,
  });
