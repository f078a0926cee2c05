import type { Backend } from "@/core/backend/Backend";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { showAlert } from "@/core/feedback/showAlert";
import { showFailure } from "@/core/feedback/showRefusal";
import { closePage } from "@/core/navigation/closePage";
import { openPage } from "@/core/navigation/openPage";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { sendCodeToPhone } from "./sendCodeToPhone";

/** The recipient of a code: a phone number, or the phone that belongs to a username. */
export interface CodeReceiver {
  readonly actionType?: number;
  readonly phone?: string;
  readonly username?: string;
}

/** Requests codes by SMS. After each, the player has to wait a while for the next. */
export class SmsController extends ChangeNotifier {
  /** When the next code may be sent: milliseconds since 1970. */
  nextCodeAt = 0;

  private lastPhone = "";
  private hasFailed = false;

  constructor(private readonly backend: Backend) {
    super();
  }

  /**
   * Sends a code by SMS to this phone number, unless the last one is still recent, and asks the player
   * for it. Resolves with `undefined` if the player closes the page.
   */
  async askForVerificationCode(phone: string, actionType: number): Promise<string | undefined> {
    if (this.hasFailed || phone !== this.lastPhone) this.nextCodeAt = 0;
    if (this.nextCodeAt <= Date.now()) this.sendCode({ phone, actionType });
    return openPage("SmsConfirmPage", { phone, actionType });
  }

  sendCode({ actionType = 0, phone = "", username }: CodeReceiver) {
    this.startCountdown();
    if (username) this.own(sendCodeToPhone(this.backend, username), "code");
    else this.sendSmsToPhone(phone, actionType);
  }

  /** Called when the page opens: a code has just been sent. */
  startCountdown() {
    if (this.nextCodeAt > Date.now()) return;
    // Empty unless `sendSmsToPhone` follows: a code sent in another way can't be reused for another
    // request.
    this.lastPhone = "";
    this.nextCodeAt = Date.now() + partnerConfig().smsCodeActivePeriod * 1000;
    this.notify();
  }

  private sendSmsToPhone(phone: string, actionType: number) {
    this.lastPhone = phone;
    const command = {
      command: "send_sms_to_phone_number",
      params: { action_type: actionType, phone_number: phone },
      rid: "ASKING_FOR_SMS",
    };
    this.own(
      this.backend.request(command, (outcome) => this.onOutcome(outcome)),
      "code",
    );
  }

  private onOutcome(outcome: RequestOutcome) {
    this.hasFailed = outcome.status !== "answered";
    if (outcome.status === "lost") return showFailure(outcome);
    if (outcome.status === "answered") return;
    showAlert(outcome.answer.errorText, {
      style: "destructive",
      isError: true,
      primaryAction: { label: "OK", style: "ok", onPressed: () => closePage("SmsConfirmPage") },
    });
  }
}
