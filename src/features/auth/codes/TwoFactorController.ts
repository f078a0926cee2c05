import type { Outcome } from "@/core/backend/askOver";
import type { Backend } from "@/core/backend/Backend";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { showFailure } from "../showRefusal";
import type { UserSessionController } from "../UserSessionController";

/** Days until the player is asked for a code again. */
export const trustPeriods = [30, 7, 1] as const;

type TrustPeriod = (typeof trustPeriods)[number];

export const codeLength = 6;

/** The code from the player's authenticator app, on its way to the backend. */
export class TwoFactorController extends ChangeNotifier {
  code = "";
  trustPeriod: TrustPeriod = 30;
  trustThisDevice = false;
  formState: "initial" | "loading" | "loaded" | "error" = "initial";

  /** `installation` tells this phone from the player's others. */
  constructor(
    private readonly backend: Backend,
    private readonly installation: string,
    private readonly session: Pick<UserSessionController, "completeLogin">,
  ) {
    super();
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

  /** As the next player shall find it. A late answer doesn't complete their login. */
  resetCodeForm() {
    this.own(() => undefined, "code");
    this.code = "";
    this.trustPeriod = 30;
    this.trustThisDevice = false;
    this.setFormState("initial");
  }

  applyCode() {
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
      this.backend.ask(command, (outcome) => this.onOutcome(outcome)),
      "code",
    );
  }

  private onOutcome(outcome: Outcome) {
    // The app shows another code by now.
    if (outcome.status === "refused") this.code = "";
    this.setFormState(outcome.status === "answered" ? "loaded" : "error");
    if (outcome.status === "answered") this.session.completeLogin();
    else showFailure(outcome);
  }

  private setFormState(next: typeof this.formState) {
    this.formState = next;
    this.notify();
  }
}
