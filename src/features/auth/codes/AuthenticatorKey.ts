import type { Backend } from "@/core/backend/Backend";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { readAuthenticatorSecret } from "./readAuthenticatorSecret";

/** `error`: the backend's answer had no key. */
type TwoFactorAuthSecretState = "loading" | "loaded" | "error";

const request = {
  command: "enable_two_factor_authentication",
  rid: "ENABLE_TWO_FACTOR_AUTHENTICATION",
};

/**
 * The secret from which an authenticator app computes its codes. It's in memory only while the player
 * sets up the app.
 */
export class AuthenticatorKey extends ChangeNotifier {
  secret = "";
  /** Unset while no app is being set up. */
  secretState?: TwoFactorAuthSecretState;

  constructor(private readonly backend: Backend) {
    super();
  }

  /** `onFailure` is called if the request fails. Then there's nothing to set up. */
  load(onFailure: (outcome: RequestOutcome) => void) {
    this.change("loading");
    const take = (outcome: RequestOutcome) => {
      if (outcome.status !== "answered") {
        this.clear();
        return onFailure(outcome);
      }
      const origin = readJsonPath(outcome.answer, ["details", "QRCodeOrigin"], "text") ?? "";
      const secret = readAuthenticatorSecret(origin);
      this.change(secret ? "loaded" : "error", secret);
    };
    this.own(this.backend.request(request, take), "load");
  }

  clear() {
    this.disposeOwned("load");
    this.change(undefined);
  }

  private change(state: TwoFactorAuthSecretState | undefined, secret = "") {
    this.secretState = state;
    this.secret = secret;
    this.notify();
  }
}
