/*
 * Decides by the brand's `depositCheck` whether an order may be sent; false drops it. "none" lets
 * it through, "personalId" leaves the answer to the check of that ID, and any other value requires
 * a verified player who then confirms the payment.
 */
import { walletValues } from "@/core/brand/walletValues";
import { requirePersonalId } from "@/core/feedback/requirePersonalId";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { TermsAndConditionsService } from "@/features/auth/TermsAndConditionsService";
import type { UserProfile } from "@/features/auth/UserProfile";
import { confirmPayment } from "../payments/confirmPayment";
import type { PaymentOrder } from "../payments/PlayerPayments";
import { verifyAction } from "../payments/verifyAction";
import { type ClaimableBonuses, checkAvailableBonuses } from "./checkAvailableBonuses";

/** The brand's checks between the tap and the order. */
export async function checkBeforeDepositSubmit(
  order: PaymentOrder,
  profile: UserProfile,
  terms: Pick<TermsAndConditionsService, "ensureTermsAccepted">,
  bonuses: ClaimableBonuses,
): Promise<boolean> {
  if (walletValues.depositCheck === "none") return true;
  if (walletValues.depositCheck === "personalId") {
    return requirePersonalId(profile.personal.personalId);
  }
  if (!profile.verification.isVerified) {
    showAlert(translate("DEPOSIT.RESTRICTED.TITLE"), {
      style: "destructive",
      primaryAction: verifyAction(),
      lastAction: { label: translate("GAMES.CANCEL_BUTTON"), style: "cancel" },
    });
    // The alert isn't awaited: this attempt ends here whatever the player presses, and they have
    // to tap again later.
    return false;
  }
  // The bonus question is passed as a function, so it isn't asked before `confirmPayment` calls
  // it.
  return confirmPayment(order, terms, () => checkAvailableBonuses(bonuses));
}
