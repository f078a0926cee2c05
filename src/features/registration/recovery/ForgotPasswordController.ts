/*
 * Asks the backend for a password reset by e-mail, but only once the action confirmation has run
 * the request. `isLoading` covers both the confirmation and the request.
 */
import type { Backend } from "@/core/backend/Backend";
import type { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import { showPasswordResetRefusal, showPasswordResetSuccess } from "./passwordResetOutcome";
import { RecoveryMessage } from "./RecoveryMessage";

/** Resets a forgotten password by e-mail. */
export class ForgotPasswordController extends RecoveryMessage {
  constructor(
    backend: Backend,
    private readonly confirmations: Pick<ActionConfirmationService, "runWithActionConfirmation">,
  ) {
    super(backend);
  }

  send(email: string, onSent: () => void) {
    if (this.isLoading) return;
    // Set before the confirmation, so that a second tap during it does nothing.
    this.setLoading(true);
    const command = { command: "forgot_password", params: { email }, rid: "DROP_PASSWORD" };
    const ask = () =>
      this.request(command, {
        onSent() {
          showPasswordResetSuccess("EMAIL");
          onSent();
        },
        onRefused: showPasswordResetRefusal,
      });
    this.confirmations.runWithActionConfirmation(ask, {
      // A cancelled confirmation never reaches `request`, which would otherwise clear the flag.
      // Without this line, each later `send` would return at once.
      onCancel: () => this.setLoading(false),
      email,
    });
  }
}
