import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { showAppAlertDialog } from "./showAppAlertDialog";

/**
 * Returns whether the player may deposit or withdraw. If the site requires a personal id and the player
 * has none, asks them to add it.
 */
export async function requirePersonalId(personalId: string): Promise<boolean> {
  if (!siteConfig().payments.clientIdRequired || personalId !== "") return true;
  return showAppAlertDialog(translate("DEPOSIT.PERSONAL_ID_CHECK.TITLE"), {
    style: "destructive",
    subtitle: translate("DEPOSIT.PERSONAL_ID_CHECK.DESCRIPTION"),
    answers: [
      {
        label: translate("DEPOSIT.PERSONAL_ID_CHECK.CONFIRM_BUTTON"),
        style: "constructive",
        onPressed: () => openPage("PersonalInformationPage"),
      },
      { label: translate("DEPOSIT.PERSONAL_ID_CHECK.CANCEL_BUTTON"), style: "cancel" },
    ],
  });
}
