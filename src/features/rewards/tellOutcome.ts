import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";

export const tellSuccess = (title: string, subtitle?: string) =>
  showAlert(translate(title), { subtitle: subtitle && translate(subtitle), style: "constructive" });

/**
 * Shows why an order was refused or not sent. For an unknown outcome, `MoneyRequest` shows an alert
 * itself.
 */
export function tellRefusal(title: string, outcome: OrderOutcome) {
  if (outcome.status === "accepted" || outcome.status === "unknown") return;
  showRefusal(outcome.answer, title);
}
