import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { loginValues } from "@/core/brand/loginValues";
import { walletValues } from "@/core/brand/walletValues";
import { askForPhoneNumber } from "@/core/feedback/askForPhoneNumber";
import { requirePersonalId } from "@/core/feedback/requirePersonalId";
import { currentUserId } from "@/core/session/currentUserId";
import { wantsActionCode } from "@/core/session/wantsActionCode";
import type { SmsController } from "@/features/auth/codes/SmsController";
import type { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import type { TermsAndConditionsService } from "@/features/auth/TermsAndConditionsService";
import type { UserProfile } from "@/features/auth/UserProfile";
import { showPaymentFailedAlert } from "../payment_page/paymentOutcomes";
import { confirmPayment } from "../payments/confirmPayment";
import { trackWithdrawalClick } from "../payments/walletEvents";
import type { WithdrawalOrder } from "./WithdrawalOrder";

/** The services that check the player's identity and consent. */
export interface WithdrawalChecks {
  readonly terms: Pick<TermsAndConditionsService, "ensureTermsAccepted">;
  readonly sms: Pick<SmsController, "askForVerificationCode">;
  readonly confirmations: Pick<ActionConfirmationService, "runWithActionConfirmation">;
}

/** The backend's number for withdrawals, among the actions that may need an SMS code. */
const withdrawalAction = 13;

/**
 * Runs the checks that the site or the player wants before a withdrawal. Resolves with extra parameters
 * for the order, or `undefined` if it must not be sent.
 */
export async function prepareWithdrawal(
  backend: Backend,
  { terms, sms }: WithdrawalChecks,
  profile: UserProfile,
  order: WithdrawalOrder,
  /** Whether the form that sent the order is still open. */
  isFormOpen: () => boolean,
): Promise<JsonObject | undefined> {
  const playerId = currentUserId();
  if (!(await requirePersonalId(profile.personal.personalId))) return undefined;
  // The brands that ask before a deposit ask here, too.
  const asks = walletValues.depositCheck === "confirmation";
  if (asks && !(await confirmPayment(order, terms))) return undefined;
  trackWithdrawalClick(order.system, order.amount);
  const wantsCode = await wantsActionCode(backend, "withdrawal", withdrawalAction);
  if (wantsCode === undefined) return undefined;
  // Neither the code's page nor the check of the player's face names the amount: over another form,
  // players would take it for that one's.
  if ((wantsCode || loginValues.confirmsActionsByFace) && !isFormOpen()) {
    if (playerId === currentUserId()) showPaymentFailedAlert("withdrawal");
    return undefined;
  }
  if (!wantsCode) return {};
  const { phone } = profile.personal;
  if (!phone) {
    askForPhoneNumber("WithdrawalMakeMethod");
    return undefined;
  }
  const code = await sms.askForVerificationCode(phone, withdrawalAction);
  return code ? { confirmation_code: code } : undefined;
}
