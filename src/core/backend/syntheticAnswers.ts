import { translate } from "@/core/localization/translate";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";

const blank = { data: {}, errorText: "", errorCode: "", errorAnalytics: "", isFromClient: true };

/**
 * Tells all listeners that a new session has opened after a disconnect: live data must be subscribed to
 * again.
 */
export const reconnectAnswer = (): CustomCorvexAnswer => ({
  ...blank,
  rid: "RECONNECT",
  error: false,
});

/** A command that never reached the backend. */
export const notSentAnswer = (rid: string): CustomCorvexAnswer => ({
  ...blank,
  rid,
  error: true,
  errorText: translate("CORVEX_ERRORS.DEFAULT"),
});

/** The CAPTCHA gate has blocked the command. */
export const captchaBlockedAnswer = (rid: string): CustomCorvexAnswer => ({
  ...blank,
  rid,
  error: true,
  errorText: translate("CORVEX_CODES_ERRORS.RECAPTCHA_HAS_NOT_VERIFIED"),
  errorCode: "29",
  errorAnalytics: "recaptcha_has_not_verified",
});
