import { translate } from "@/core/localization/translate";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";

const blank = { data: {}, errorText: "", errorCode: "", errorAnalytics: "", isFromClient: true };

/** The connection is back, with a new session: whoever holds live data asks for it again. */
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

/** A command that was held back, since nothing proved that a person sent it. */
export const captchaBlockedAnswer = (rid: string): CustomCorvexAnswer => ({
  ...blank,
  rid,
  error: true,
  errorText: translate("CORVEX_CODES_ERRORS.RECAPTCHA_HAS_NOT_VERIFIED"),
  errorCode: "29",
  errorAnalytics: "recaptcha_has_not_verified",
});
