import type { Backend } from "@/core/backend/Backend";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { showFailure, showRefusal } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "../UserSessionController";
import { AuthenticatorKey } from "./AuthenticatorKey";

/** Days until the player is asked for a code again. */
export const trustPeriods = [30, 7, 1] as const;

type TrustPeriod = (typeof trustPeriods)[number];

export const codeLength = 6;

/**
 * Whether logins need a code, and whether the player can change that now. "Done": they have just changed
 * it, and the profile may not show it yet.
 */
type TwoFactorAuthSwitcherState =
  "onEnabledDone" | "onEnabled" | "onDisabled" | "offEnabledDone" | "offEnabled";

interface TwoFactorSwitchView {
  readonly enabled: boolean;
  readonly value: boolean;
  readonly action?: () => void;
}

type Session = Pick<
  UserSessionController,
  "completeLogin" | "follow" | "addListener" | "profile" | "isProfileLoaded"
>;

/** The second factor: the codes from the player's authenticator app, and whether logins need one. */
export class TwoFactorController extends ChangeNotifier {
  code = "";
  trustPeriod: TrustPeriod = 30;
  trustThisDevice = false;
  /**
   * State of the last request, which either sent a code, or the password that switches the second factor
   * off.
   */
  formState: "initial" | "loading" | "loaded" | "error" = "initial";
  switcherState: TwoFactorAuthSwitcherState = "offEnabled";
  readonly key: AuthenticatorKey;
  /** Whether the profile had it on last. */
  private wasOn = false;

  /** `installation`: an id that tells this phone from the player's others. */
  constructor(
    private readonly backend: Backend,
    private readonly installation: string,
    private readonly session: Session,
  ) {
    super();
    this.key = new AuthenticatorKey(backend);
    this.include(this.key);
  }

  /** What the switch shows, and what a tap on it does. */
  get switchView(): TwoFactorSwitchView {
    if (this.switcherState === "onDisabled") return { enabled: false, value: true };
    const value = this.switcherState.startsWith("on");
    const askForPassword = () => this.setStep("onDisabled");
    return { enabled: true, value, action: value ? askForPassword : () => this.enable() };
  }

  start() {
    this.own(this.session.follow({ onLogout: () => this.forget() }));
    this.own(this.session.addListener(() => this.followAccount()));
    this.followAccount();
  }

  setCode(code: string) {
    this.code = code;
    this.notify();
  }

  setTrustPeriod(days: TrustPeriod) {
    this.trustPeriod = days;
    this.notify();
  }

  setTrustDevice(isTrusted: boolean) {
    this.trustThisDevice = isTrusted;
    this.notify();
  }

  /**
   * Resets the form for the next player, and cancels its request: a late answer must not complete their
   * login.
   */
  resetCodeForm() {
    this.disposeOwned("code");
    this.code = "";
    this.trustPeriod = 30;
    this.trustThisDevice = false;
    this.setFormState("initial");
  }

  applyCode() {
    // Each code works once. A second request would be refused, and hide that the first succeeded.
    if (this.formState === "loading") return;
    const command = {
      command: "apply_two_factor_authentication_code",
      params: {
        code: this.code,
        device_fingerprint: this.installation,
        trust_period: this.trustPeriod,
        is_device_trusted: this.trustThisDevice,
      },
      rid: "APPLY_TWO_FACTOR_AUTHENTICATION_CODE",
    };
    this.setFormState("loading");
    this.own(
      this.backend.request(command, (outcome) => this.onCodeOutcome(outcome)),
      "code",
    );
  }

  /** Starts the set-up of an authenticator app. The first valid code switches the second factor on. */
  enable() {
    this.resetCodeForm();
    this.setStep("onEnabled");
    this.key.load((outcome) => {
      this.setStep("offEnabled");
      showFailure(outcome);
    });
  }

  disable(password: string) {
    if (this.formState === "loading") return;
    const command = {
      command: "update_user",
      params: { user_info: { password, is_two_factor_authentication_enabled: false } },
      rid: "DISABLE_TWO_FACTOR_AUTHENTICATION",
    };
    this.setFormState("loading");
    this.own(
      this.backend.request(command, (outcome) => this.onDisabled(outcome)),
      "disable",
    );
  }

  setStep(next: TwoFactorAuthSwitcherState) {
    this.switcherState = next;
    this.notify();
  }

  /** Call it when the page closes. Discards whatever the player hasn't finished. */
  leaveSwitch() {
    this.key.clear();
    this.resetCodeForm();
    if (this.switcherState === "onDisabled") this.setStep("onEnabled");
    this.followAccount();
  }

  private onCodeOutcome(outcome: RequestOutcome) {
    // Cleared, since each code works only once.
    if (outcome.status !== "notSent") this.code = "";
    this.setFormState(outcome.status === "answered" ? "loaded" : "error");
    // The code may have been accepted. Without the key, the player then couldn't log in any more.
    if (outcome.status === "lost" && this.key.secretState) {
      return showRefusal({
        errorText: translate("USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION.NO_ANSWER"),
      });
    }
    if (outcome.status !== "answered") return showFailure(outcome);
    this.key.clear();
    this.setStep("onEnabledDone");
    this.session.completeLogin();
  }

  private onDisabled(outcome: RequestOutcome) {
    this.setFormState(outcome.status === "answered" ? "loaded" : "error");
    if (outcome.status !== "answered") return showFailure(outcome);
    this.key.clear();
    this.setStep("offEnabledDone");
  }

  /** Shows the profile's state on the switch, unless the player is changing it. */
  private followAccount() {
    const { profile, isProfileLoaded } = this.session;
    const isOn = profile.verification.isTwoFactorEnabled;
    // Some backends say "on" before the first code, while the player still has to copy the key.
    if (isOn && !this.wasOn && this.formState !== "initial") {
      // The first code was accepted, even if its answer is lost: the next login needs this key.
      this.key.clear();
      this.resetCodeForm();
    }
    this.wasOn = isOn;
    const isChanging = this.key.secretState || (isOn && this.switcherState === "onDisabled");
    const isAhead = this.switcherState === (isOn ? "offEnabledDone" : "onEnabledDone");
    const next = isOn ? "onEnabled" : "offEnabled";
    if (!isProfileLoaded || isChanging || isAhead || this.switcherState === next) return;
    this.setStep(next);
  }

  private forget() {
    this.disposeOwned("disable");
    this.key.clear();
    this.resetCodeForm();
    this.setStep("offEnabled");
  }

  private setFormState(next: typeof this.formState) {
    this.formState = next;
    this.notify();
  }
}
