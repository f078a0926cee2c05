/*
 * Sends a change of password to the backend, after collecting the confirmations it needs. `change`
 * runs in stages: it finds out whether a code is needed, asks for it by SMS, passes through the
 * action confirmation and then calls `send`, whose answer `onOutcome` turns into an alert.
 * `isSending` ties the stages together: it turns away a second call, and `end` clears it on logout
 * so that a waiting call finds it false and gives up. `start` has to run first, or a logout goes
 * unnoticed.
 */
import type { Backend } from "@/core/backend/Backend";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { type OrderOutcome, toOrderOutcome } from "@/core/backend/toOrderOutcome";
import { askForPhoneNumber } from "@/core/feedback/askForPhoneNumber";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import type { FieldError } from "@/core/forms/FieldValidator";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { openLoginPage } from "@/core/navigation/loginPages";
import { currentUserId } from "@/core/session/currentUserId";
import { wantsActionCode } from "@/core/session/wantsActionCode";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { SmsController } from "@/features/auth/codes/SmsController";
import type { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { passwordRules } from "./passwordRules";

/** The backend's id for a change of password, which may have to be confirmed with a code by SMS. */
const passwordChange = 3;

const textOf = (name: string) => translate(`USER.USER_PAGE.CHANGE_PASSWORD.${name}`);

const errorTitle = "USER.USER_PAGE.CHANGE_PASSWORD.ERROR_TITLE";

interface Passwords {
  readonly current: string;
  readonly next: string;
}

type Session = Pick<
  UserSessionController,
  "follow" | "profile" | "isProfileLoaded" | "isLoggingOut" | "forgetPassword"
>;

/** Gives the account another password. */
export class ChangePasswordController extends ChangeNotifier {
  readonly rules = passwordRules();
  isSending = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: Session,
    private readonly sms: Pick<SmsController, "askForVerificationCode">,
    private readonly confirmations: Pick<ActionConfirmationService, "runWithActionConfirmation">,
  ) {
    super();
  }

  start() {
    this.own(this.session.follow({ onLogout: () => this.end() }));
  }

  /** Returns the first rule that a new password breaks, if any. */
  findError(password: string): FieldError | undefined {
    // The order of the rules decides which error the player sees, since the first one found ends
    // the search.
    for (const { check } of this.rules) {
      const error = check(password, undefined);
      if (error) return error;
    }
    return undefined;
  }

  async change(passwords: Passwords) {
    if (this.isSending) return;
    this.setSending(true);
    // The configured list is tested first, so the backend is asked only when the list does not
    // already demand a code.
    const needsCode =
      partnerConfig().smsRestrictions.includes(passwordChange) ||
      (await wantsActionCode(this.backend, "passwordChange", passwordChange));
    // `end` has cleared the flag if the player logged out during the wait. Going on would ask for
    // a code on behalf of a login that is over.
    if (!this.isSending) return;
    // `undefined` is neither yes nor no. Taken for a no, it would let the change go out without a
    // code.
    if (needsCode === undefined) return this.setSending(false);
    // Plus signs are dropped before the number is used, so "+4915" becomes "4915" and a lone "+"
    // counts as no number.
    const phone = this.session.profile.personal.phone.replaceAll("+", "");
    if (needsCode && !phone) return this.askForPhone();
    const code = needsCode
      ? await this.sms.askForVerificationCode(phone, passwordChange)
      : undefined;
    // The player has logged out in the meantime.
    if (!this.isSending) return;
    // `code` is also `undefined` when none is needed, so both have to be tested to recognise a
    // code that did not come.
    if (needsCode && code === undefined) return this.setSending(false);
    // `isSending` stays true while the confirmation is open. Either `onCancel` or, after sending,
    // `onOutcome` has to release it, or later calls of `change` would return at once.
    this.confirmations.runWithActionConfirmation(() => this.send(passwords, code), {
      onCancel: () => this.setSending(false),
    });
  }

  /** Asks for a phone number first: without one, no code can be sent. */
  private askForPhone() {
    // Released before the player is sent to enter a number, so that a new attempt can start
    // afterwards.
    this.setSending(false);
    // An empty number says something about the account only once the profile has loaded. Before
    // that, the player gets a refusal and is not asked for a number.
    if (this.session.isProfileLoaded) askForPhoneNumber("UserChangePassword");
    else showRefusal({ errorText: translate("USER.USER_ALERTS.NO_ANSWER") }, errorTitle);
  }

  private send({ current, next }: Passwords, code: string | undefined) {
    const request = {
      command: "update_user_password",
      params: { password: current, new_password: next, confirmation_code: code },
      rid: "CHANGE_PASSWORD",
    };
    // Keeps the function that undoes the forgetting. `onOutcome` calls it only after a refusal;
    // with an unknown outcome the old password may no longer be valid, so it stays forgotten.
    const bringBack = this.session.forgetPassword();
    // Owned under the name "change", by which `end` disposes of the request on logout.
    this.own(
      this.backend.request(request, (outcome) =>
        this.onOutcome(toOrderOutcome(outcome), bringBack),
      ),
      "change",
    );
  }

  private onOutcome(outcome: OrderOutcome, bringBack: () => void) {
    this.setSending(false);
    if (outcome.status === "unknown") {
      showAlert(textOf("UNKNOWN_TITLE"), {
        subtitle: textOf("UNKNOWN_MESSAGE"),
        result: { outcome: "pending" },
      });
    } else if (outcome.status === "accepted") {
      closeDrawerAndPopToRoot();
      showAlert(textOf("SUCCESS_TITLE"), {
        subtitle: textOf("SUCCESS_MESSAGE"),
        primaryAction: { label: "OK", style: "ok", onPressed: () => this.openLogin() },
        lastAction: { label: translate("USER.CANCEL_BUTTON"), style: "cancel" },
      });
    } else {
      bringBack();
      showRefusal(outcome.answer, errorTitle);
    }
  }

  /**
   * Opens the login page if the change of password has already ended the login. On a slow connection
   * that may take a while.
   */
  private openLogin() {
    if (!currentUserId() || this.session.isLoggingOut) openLoginPage();
  }

  private end() {
    this.disposeOwned("change");
    this.setSending(false);
  }

  /**
   * Notifies even if the value stays the same, as when `end` runs with nothing under way.
   */
  private setSending(next: boolean) {
    this.isSending = next;
    this.notify();
  }
}
