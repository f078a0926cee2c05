import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { translate } from "@/core/localization/translate";
import { showAlert } from "./showAlert";

/** Tells the player why something that they wanted wasn't done. `title` is a text key. */
export function showRefusal(
  { errorText }: Pick<CustomCorvexAnswer, "errorText">,
  title = "USER.USER_ALERTS.ERROR_TITLE",
) {
  showAlert(translate(title), {
    subtitle: errorText || translate("CORVEX_ERRORS.DEFAULT"),
    style: "destructive",
    isError: true,
  });
}

/** The same of a question, also where no answer came. What went well needs no word. */
export function showFailure(outcome: RequestOutcome) {
  if (outcome.status === "lost") {
    showRefusal({ errorText: translate("USER.USER_ALERTS.NO_ANSWER") });
  } else if (outcome.status !== "answered") {
    showRefusal(outcome.answer);
  }
}
