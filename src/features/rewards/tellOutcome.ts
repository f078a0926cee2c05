import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";

/** Tells the player that an order worked. */
export const tellSuccess = (title: string, subtitle?: string) =>
  showAlert(translate(title), { subtitle: subtitle && translate(subtitle), style: "constructive" });

/** Tells the player why an order wasn't carried out, if that is known. */
export function tellRefusal(title: string, outcome: OrderOutcome) {
  if (outcome.status === "accepted" || outcome.status === "unknown") return;
  showRefusal(outcome.answer, title);
}
