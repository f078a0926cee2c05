import { showAppAlertDialog } from "@/core/feedback/showAppAlertDialog";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import type { TermsAndConditionsService } from "@/features/auth/TermsAndConditionsService";
import { sumOf } from "../payment_page/paymentOutcomes";
import type { PaymentOrder } from "./PlayerPayments";

/**
 * Asks players to accept the terms and to confirm the payment. Resolves with false if they refuse. Only
 * for brands that require it.
 */
export async function confirmPayment(
  { system, wayBack }: PaymentOrder,
  terms: Pick<TermsAndConditionsService, "ensureTermsAccepted">,
  /** Asks the player a further question, between the terms and the confirmation. */
  askFirst?: () => Promise<boolean>,
): Promise<boolean> {
  const playerId = currentUserId();
  if (!(await terms.ensureTermsAccepted())) return false;
  if (askFirst && !(await askFirst())) return false;
  if (playerId !== currentUserId()) return false;
  const title = system.displayName;
  const textOf = (name: string) =>
    translate(`${wayBack.direction.toUpperCase()}.CONFIRM_DIALOG.${name}`);
  return showAppAlertDialog(textOf("TITLE"), {
    subtitle: textOf("SUB_TITLE"),
    result: {
      outcome: "pending",
      amount: sumOf({ ...wayBack, title }) ?? { caption: title, text: "" },
    },
    answers: [
      { label: textOf("CONFIRM_BUTTON"), style: "constructive", isYes: true },
      { label: textOf("CANCEL_BUTTON"), style: "cancel" },
    ],
  });
}
