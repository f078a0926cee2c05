import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";

/** Tells that too many wrong passwords blocked the account, and how to open it again. */
export function offerToUnblock(contact: string) {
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
