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
  /** The player means it. */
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
