/*
 * Puts a proof of identity before the orders of `SelfExclusionController`. There are two paths:
 * `takeBreak`, `closeAccount` and `excludePermanently` wrap their order in an action that the
 * confirmation service runs, while `requestSelfExclusionSmsCode` asks for a code itself and sends
 * it along with the order. This class keeps no state of its own: it reads the profile from the
 * session at each request.
 */
import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { LimitPeriod } from "@/core/config/limitPeriods";
import { askForPhoneNumber } from "@/core/feedback/askForPhoneNumber";
import { showRefusal } from "@/core/feedback/showRefusal";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { SmsController } from "@/features/auth/codes/SmsController";
import type { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { ExclusionPeriod } from "./ExclusionPeriod";
import type { SelfExclusionController } from "./SelfExclusionController";

interface Proofs {
  readonly sms: Pick<SmsController, "askForVerificationCode">;
  readonly confirmations: Pick<ActionConfirmationService, "runWithActionConfirmation">;
}

/** The backend's number for exclusions, among the actions that may need an SMS code. */
const exclusionAction = 4;

/** Whether players confirm a self-exclusion with an SMS code. It needs no password then. */
export const needsExclusionCode = (): boolean =>
  partnerConfig().smsRestrictions.includes(exclusionAction);

/**
 * Has players confirm an exclusion, where that's required: some brands check the face, some sites send a
 * code.
 */
export class ExclusionProofService extends ChangeNotifier {
  constructor(
    private readonly exclusions: SelfExclusionController,
    private readonly session: Pick<UserSessionController, "profile" | "isProfileLoaded">,
    private readonly proofs: Proofs,
  ) {
    super();
  }

  /**
   * A period without an `exclusionType`, such as a typed number of days, passes `undefined` as the
   * override.
   */
  takeBreak(period: ExclusionPeriod, password: string) {
    const options = { password, excTypeOverride: period.exclusionType };
    this.prove(() => this.exclusions.requestExclusion(period, options));
  }

  closeAccount(reason: string) {
    this.prove(() => this.exclusions.closeAccount(reason));
  }

  /**
   * Unlike the other two confirmed orders, this one passes a callback for a cancelled
   * confirmation, so the player reads that the exclusion hasn't gone through.
   */
  excludePermanently(reason: string) {
    this.prove(() => this.exclusions.excludePermanently(reason), tellUnproved);
  }

  /**
   * Each step can end the request before anything is sent: a profile that hasn't loaded, a missing
   * phone number, or no code.
   */
  async requestSelfExclusionSmsCode(period: LimitPeriod) {
    // Both are read before the wait for the code, so the number checked below is the one that the
    // code is requested for.
    const { profile, isProfileLoaded } = this.session;
    const { phone } = profile.personal;
    if (!isProfileLoaded) {
      return showRefusal({ errorText: translate("USER.USER_ALERTS.NO_ANSWER") });
    }
    // This has to come after the check for a loaded profile: until then, a missing number doesn't
    // show that the player has none.
    if (!phone) return askForPhoneNumber("SelfExclusionPage");
    const code = await this.proofs.sms.askForVerificationCode(phone, exclusionAction);
    // Without a code, the request ends here with no order and no message from this method.
    if (code) this.exclusions.requestSmsSelfExclusion(period, code);
  }

  /**
   * The order is passed as a function because it may only run once the confirmation service calls
   * it; calling it here would send it unconfirmed.
   */
  private prove(action: () => void, onCancel?: () => void) {
    this.proofs.confirmations.runWithActionConfirmation(action, { onCancel });
  }
}

/**
 * Declared below the class that uses it, which works because the name is only read when
 * `excludePermanently` runs, after the module has loaded.
 */
const tellUnproved = () =>
  showToast(translate("USER.SELF_EXCLUSION.FAILURE.MESSAGE"), {
    type: "error",
    title: translate("USER.SELF_EXCLUSION.FAILURE.TITLE"),
  });
