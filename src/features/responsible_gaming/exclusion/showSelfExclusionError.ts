import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { ProtectionOutcome } from "../ProtectionOrder";

const isAboutLogin = ({ errorCode }: CustomCorvexAnswer) => errorCode === "1002";

/** Either the password is wrong that came with the order, or the login is over. */
export const isLoginRefused = (outcome: ProtectionOutcome): boolean =>
  outcome.status === "refused" && isAboutLogin(outcome.answer);

/** Why nothing has changed. The backend's text for a wrong password speaks of a username, too. */
export function showSelfExclusionError(answer: CustomCorvexAnswer) {
  const textOf = (key: string) => translate(`PROTECTION_ORDER.WRONG_PASSWORD.${key}`);
  const isPasswordWrong = isAboutLogin(answer);
  const text = isPasswordWrong ? textOf("TITLE") : answer.errorText;
  showAlert(text || translate("CORVEX_ERRORS.DEFAULT"), {
    subtitle: isPasswordWrong ? textOf("SUB_TITLE") : undefined,
    primaryAction: { label: translate("USER.USER_PAGE.SELF_EXCLUSION.ERROR.CLOSE"), style: "ok" },
  });
}
