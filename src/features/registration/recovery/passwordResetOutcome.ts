/*
 * Reports how a password reset ended, in the same manner for e-mail and SMS: first an analytics
 * event, then a message to the player.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";

/** Tells the player to look for an e-mail or SMS about the new password. */
export function showPasswordResetSuccess(way: "EMAIL" | "SMS") {
  logAnalyticsEvent("restore_success");
  // `way` is part of the key: "SMS" gives `FORGOT_PASSWORD.CHECK_SMS_TITLE`. A new way needs both
  // texts.
  showAlert(translate(`FORGOT_PASSWORD.CHECK_${way}_TITLE`), {
    subtitle: translate(`FORGOT_PASSWORD.CHECK_${way}_SUBTITLE`),
    style: "constructive",
  });
}

export function showPasswordResetRefusal(answer: CustomCorvexAnswer) {
  logAnalyticsEvent("restore_pass_error", { error_text: answer.errorAnalytics });
  showRefusal(answer);
}
