import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";
import type { PageName } from "@/core/navigation/pages";
import { showAlert } from "./showAlert";

const textOf = (name: string) => translate(`USER.SMS_CONFIRMATION.PHONE_ALERT.${name}`);

/**
 * Asks players without a phone number to add it to their profile. Closes the page that needs it,
 * whatever they answer.
 */
export function askForPhoneNumber(page: PageName) {
  const leave = () => closePage(page);
  const enterNumber = () => {
    leave();
    openPage("PersonalInformationPage");
  };
  showAlert(textOf("TITLE"), {
    subtitle: textOf("SUBTITLE"),
    primaryAction: { label: textOf("GO_TO_PROFILE"), style: "ok", onPressed: enterNumber },
    lastAction: { label: textOf("CANCEL"), style: "cancel", onPressed: leave },
  });
}
