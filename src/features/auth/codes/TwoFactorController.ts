import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** Days until the player is asked for a code again. */
export const trustPeriods = [30, 7, 1] as const;

export type TrustPeriod = (typeof trustPeriods)[number];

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
  ) {
    super();
  }

  start() {
    this.own(this.backend.answers.listen((answer) => this.onAnswer(answer)));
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

  /** As the next player shall find it. */
  resetCodeForm() {
    this.code = "";
    this.trustPeriod = 30;
    this.trustThisDevice = false;
    this.notify();
  }

  /** The session tells the player when the code is refused. */
  applyCode() {
    this.backend.send({
      command: "apply_two_factor_authentication_code",
      params: {
        code: this.code,
        device_fingerprint: this.installation,
        trust_period: this.trustPeriod,
        is_device_trusted: this.trustThisDevice,
      },
      rid: "APPLY_TWO_FACTOR_AUTHENTICATION_CODE",
    });
    this.setFormState("loading");
  }

  private onAnswer({ rid, error, isFromClient }: CustomCorvexAnswer) {
    // An answer that was lost with the connection won't come any more.
    if (rid === "RECONNECT") this.setFormState("initial");
    if (rid !== "APPLY_TWO_FACTOR_AUTHENTICATION_CODE") return;
    // The app shows another code by now.
    if (error && !isFromClient) this.code = "";
    this.setFormState(error ? "error" : "loaded");
  }

  private setFormState(next: typeof this.formState) {
    this.formState = next;
    this.notify();
  }
}
