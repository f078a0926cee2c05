/*
 * Puts the limits into an alert with a single button and hands back the alert's disposer, so that
 * a caller such as the reminder queue can remove the dialog.
 */
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { Disposer } from "@/core/state/Disposer";
import type { LimitsStatus } from "../listLimits";
import { LimitsStatusDialog } from "./LimitsStatusDialog";

export const showLimitsStatusDialog = (status: LimitsStatus): Disposer =>
  showAlert(translate("USER.LIMITS_STATUS_DIALOG.TITLE"), {
    content: <LimitsStatusDialog status={status} />,
    primaryAction: { label: translate("MESSAGES.DIALOG_ALERT_BUTTON"), style: "ok" },
  });
