import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { showLoginExclusion } from "@/core/feedback/showExclusion";
import { showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { isExclusion } from "./isExclusion";

const accountBlocked = "3122";

/** Shows why a login failed and, for a blocked account, how to unblock it. */
export function showLoginRefusal(answer: CustomCorvexAnswer, username = "") {
  if (isExclusion(answer)) showLoginExclusion();
  else if (answer.errorCode !== accountBlocked) showRefusal(answer);
  else if (siteConfig().features.unlockAccountByError) offerToUnblock(username);
  else showRefusal({ errorText: translate("LOGIN.ACCOUNT_BLOCKED") });
}

/** Tells that too many wrong passwords have blocked the account, and offers to unblock it. */
function offerToUnblock(contact: string) {
  showAlert(translate("ACCOUNT_BLOCKED.ERROR_DIALOG.TITLE"), {
    subtitle: translate("ACCOUNT_BLOCKED.ERROR_DIALOG.SUB_TITLE"),
    style: "destructive",
    primaryAction: {
      label: translate("ACCOUNT_BLOCKED.ERROR_DIALOG.VERIFY"),
      style: "ok",
      onPressed: () => openPage("AccountBlockedPage", { contact }),
    },
    lastAction: { label: translate("ACCOUNT_BLOCKED.ERROR_DIALOG.CANCEL"), style: "ok" },
  });
}
