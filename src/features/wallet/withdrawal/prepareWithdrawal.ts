import type { Backend } from "@/core/backend/Backend";
import type { JsonMap } from "@/core/backend/protocol";
import { walletValues } from "@/core/brand/walletValues";
import { siteConfig } from "@/core/config/siteConfig";
import { askForPhoneNumber } from "@/core/feedback/askForPhoneNumber";
import { showFailure } from "@/core/feedback/showRefusal";
import { fetchConfirmationTypes } from "@/core/session/fetchConfirmationTypes";
import type { SmsController } from "@/features/auth/codes/SmsController";
import type { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import type { TermsAndConditionsService } from "@/features/auth/TermsAndConditionsService";
import type { UserProfile } from "@/features/auth/UserProfile";
import { confirmPayment } from "../payments/confirmPayment";
import { requirePersonalId } from "../payments/requirePersonalId";

/** Whoever makes sure that it's the player, and that they mean it. */
export interface WithdrawalChecks {
  readonly terms: Pick<TermsAndConditionsService, "ensureTermsAccepted">;
  readonly sms: Pick<SmsController, "askForVerificationCode">;
  readonly confirmations: Pick<ActionConfirmationService, "runWithActionConfirmation">;
}

/** How the backend numbers a withdrawal among all that may need a code. */
const withdrawalAction = 13;

/** What site and player want before money leaves. The result goes with the order; without one it stays. */
export async function prepareWithdrawal(
  backend: Backend,
  { terms, sms }: WithdrawalChecks,
  profile: UserProfile,
): Promise<JsonMap | undefined> {
  if (!(await requirePersonalId(profile))) return undefined;
  // The brands that ask before a deposit ask here, too.
  const asks = walletValues.depositCheck === "confirmation";
  if (asks && !(await confirmPayment("withdrawal", terms))) return undefined;
  if (!mayNeedCode()) return {};
  const { outcome, types } = await fetchConfirmationTypes(backend);
  if (outcome.status !== "answered") {
    showFailure(outcome);
    return undefined;
  }
  if (!types.includes(withdrawalAction)) return {};
  const { phone } = profile.personal;
  if (!phone) {
    askForPhoneNumber("WithdrawalMakeMethod");
    return undefined;
  }
  const code = await sms.askForVerificationCode(phone, withdrawalAction);
  return code ? { confirmation_code: code } : undefined;
}

/** Whether the site lets players have their withdrawals confirmed by a code on their phone. */
function mayNeedCode(): boolean {
  const { enabled, values } = siteConfig().options.userProfileSettings.security;
  const { smsConfirmation } = values;
  return enabled && smsConfirmation.enabled && smsConfirmation.values.withdrawal.enabled;
}
