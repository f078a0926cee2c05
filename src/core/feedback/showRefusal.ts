import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { translate } from "@/core/localization/translate";
import { showAlert } from "./showAlert";

/** Shows an alert with the reason why something was refused or failed. `title` is a text key. */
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

/** Tells the player why a request failed, also if no answer came. Does nothing if it succeeded. */
export function showFailure(outcome: RequestOutcome) {
  if (outcome.status === "lost") {
    showRefusal({ errorText: translate("USER.USER_ALERTS.NO_ANSWER") });
  } else if (outcome.status !== "answered") {
    showRefusal(outcome.answer);
  }
}
