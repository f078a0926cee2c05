import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { walletValues } from "@/core/brand/walletValues";
import { askForPhoneNumber } from "@/core/feedback/askForPhoneNumber";
import { requirePersonalId } from "@/core/feedback/requirePersonalId";
import { wantsActionCode } from "@/core/session/wantsActionCode";
import type { SmsController } from "@/features/auth/codes/SmsController";
import type { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import type { TermsAndConditionsService } from "@/features/auth/TermsAndConditionsService";
import type { UserProfile } from "@/features/auth/UserProfile";
import { confirmPayment } from "../payments/confirmPayment";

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
  /** Called once the player has confirmed. */
  onConfirmed: () => void,
): Promise<JsonObject | undefined> {
  if (!(await requirePersonalId(profile.personal.personalId))) return undefined;
  // The brands that ask before a deposit ask here, too.
  const asks = walletValues.depositCheck === "confirmation";
  if (asks && !(await confirmPayment("withdrawal", terms))) return undefined;
  onConfirmed();
  const wantsCode = await wantsActionCode(backend, "withdrawal", withdrawalAction);
  if (!wantsCode) return wantsCode === false ? {} : undefined;
  const { phone } = profile.personal;
  if (!phone) {
    askForPhoneNumber("WithdrawalMakeMethod");
    return undefined;
  }
  const code = await sms.askForVerificationCode(phone, withdrawalAction);
  return code ? { confirmation_code: code } : undefined;
}
