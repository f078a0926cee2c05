import { showAppAlertDialog } from "@/core/feedback/showAppAlertDialog";
import { translate } from "@/core/localization/translate";
import type { TermsAndConditionsService } from "@/features/auth/TermsAndConditionsService";
import type { PaymentDirection } from "./PaymentSystemModel";

/**
 * Asks players to accept the terms and to confirm the payment. Resolves with false if they refuse. Only
 * for brands that require it.
 */
export async function confirmPayment(
  direction: PaymentDirection,
  terms: Pick<TermsAndConditionsService, "ensureTermsAccepted">,
  /** Asks the player a further question, between the terms and the confirmation. */
  askFirst?: () => Promise<boolean>,
): Promise<boolean> {
  if (!(await terms.ensureTermsAccepted())) return false;
  if (askFirst && !(await askFirst())) return false;
  const textOf = (name: string) => translate(`${direction.toUpperCase()}.CONFIRM_DIALOG.${name}`);
  return showAppAlertDialog(textOf("TITLE"), {
    subtitle: textOf("SUB_TITLE"),
    answers: [
      { label: textOf("CONFIRM_BUTTON"), style: "constructive", isYes: true },
      { label: textOf("CANCEL_BUTTON"), style: "cancel" },
    ],
  });
}
