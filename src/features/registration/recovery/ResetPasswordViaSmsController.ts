/*
 * Resets a password by SMS, in one or two stages. If the partner's configuration asks for it, the
 * player first has to supply a verification code, which then goes out with the reset command.
 */
import type { Backend } from "@/core/backend/Backend";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import type { SmsController } from "@/features/auth/codes/SmsController";
import { showPasswordResetRefusal, showPasswordResetSuccess } from "./passwordResetOutcome";
import { RecoveryMessage } from "./RecoveryMessage";

/** The platform's code for what the SMS is for. */
const passwordReset = 6;

/** Resets a forgotten password by SMS. */
export class ResetPasswordViaSmsController extends RecoveryMessage {
  constructor(
    backend: Backend,
    private readonly sms: Pick<SmsController, "askForVerificationCode">,
  ) {
    super(backend);
  }

  /** `phone` includes the country code, without "+". */
  async send(phone: string, onSent: () => void) {
    if (this.isLoading) return;
    // Set before the wait for the code, so that a second call meanwhile returns at once.
    this.setLoading(true);
    // Read at each call, so a changed configuration counts from the next try.
    const needsCode = partnerConfig().smsRestrictions.includes(passwordReset);
    const code = needsCode
      ? await this.sms.askForVerificationCode(phone, passwordReset)
      : undefined;
    // Without the required code nothing is sent, and the flag is cleared for another try. If no
    // code is needed, `reset_code` stays undefined.
    if (needsCode && !code) return this.setLoading(false);
    const command = {
      command: "reset_password_via_sms",
      params: { key: phone, reset_code: code },
      rid: "RESET_PASSWORD_VIA_SMS",
    };
    this.request(command, {
      onSent() {
        showPasswordResetSuccess("SMS");
        onSent();
      },
      onRefused: showPasswordResetRefusal,
    });
  }
}
