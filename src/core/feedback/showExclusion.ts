import { translate } from "@/core/localization/translate";
import { exclusionNote } from "@/core/session/exclusionNote";
import { showAlert } from "./showAlert";

/** Tells players why they can't log in: they have shut themselves out. It offers them nothing. */
export function showExclusion() {
  if (!exclusionNote.isInForce) exclusionNote.set();
  showAlert(translate("USER.USER_ALERTS.EXCLUDED.TITLE"), {
    subtitle: translate("USER.USER_ALERTS.EXCLUDED.SUB_TITLE"),
  });
}
