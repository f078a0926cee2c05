import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { openPage } from "@/core/navigation/openPage";
import { showRefusal } from "./showRefusal";

/** Tells that too many wrong passwords blocked the account, and how to open it again. */
export function offerToUnblock() {
  showAlert(translate("ACCOUNT_BLOCKED.ERROR_DIALOG.TITLE"), {
    subtitle: translate("ACCOUNT_BLOCKED.ERROR_DIALOG.SUB_TITLE"),
    style: "destructive",
    primaryAction: {
      label: translate("ACCOUNT_BLOCKED.ERROR_DIALOG.VERIFY"),
      style: "ok",
      onPressed: () => openPage("AccountBlockedPage"),
    },
    lastAction: { label: translate("ACCOUNT_BLOCKED.ERROR_DIALOG.CANCEL"), style: "ok" },
  });
}

/** Tells whether the message with the way back into the account is under way. */
export function showUnblockAnswer(answer: CustomCorvexAnswer) {
  if (answer.error) return showRefusal(answer);
  showAlert(translate("ACCOUNT_BLOCKED.SUCCESS_DIALOG.TITLE"), {
    subtitle: translate("ACCOUNT_BLOCKED.SUCCESS_DIALOG.SUB_TITLE"),
    primaryAction: { label: "OK", style: "ok", onPressed: closeDrawerAndPopToRoot },
  });
}
