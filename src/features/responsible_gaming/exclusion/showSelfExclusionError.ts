import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { ProtectionOutcome } from "../ProtectionOrder";

const isAboutLogin = ({ errorCode }: CustomCorvexAnswer) => errorCode === "1002";

/** True if the password sent with the order was wrong, or if the player is no longer logged in. */
export const isLoginRefused = (outcome: ProtectionOutcome): boolean =>
  outcome.status === "refused" && isAboutLogin(outcome.answer);

/**
 * Shows why the exclusion failed. Replaces the backend's text for a wrong password, which also mentions
 * a username.
 */
export function showSelfExclusionError(answer: CustomCorvexAnswer) {
  const textOf = (key: string) => translate(`PROTECTION_ORDER.WRONG_PASSWORD.${key}`);
  // The backend has the same code for an expired login.
  const isPasswordWrong = isAboutLogin(answer) && answer.errorAnalytics !== "invalid_token";
  const text = isPasswordWrong ? textOf("TITLE") : answer.errorText;
  showAlert(text || translate("CORVEX_ERRORS.DEFAULT"), {
    subtitle: isPasswordWrong ? textOf("SUB_TITLE") : undefined,
    primaryAction: { label: translate("USER.USER_PAGE.SELF_EXCLUSION.ERROR.CLOSE"), style: "ok" },
  });
}
