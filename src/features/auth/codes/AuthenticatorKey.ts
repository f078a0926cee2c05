import type { Backend } from "@/core/backend/Backend";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { readAuthenticatorSecret } from "./readAuthenticatorSecret";

/** `error`: the backend has answered without a key. */
type TwoFactorAuthSecretState = "loading" | "loaded" | "error";

const request = {
  command: "enable_two_factor_authentication",
  rid: "ENABLE_TWO_FACTOR_AUTHENTICATION",
};

/** What an authenticator app makes its codes from. It's here only while the player sets the app up. */
export class AuthenticatorKey extends ChangeNotifier {
  secret = "";
  /** None while nobody sets up an app. */
  secretState?: TwoFactorAuthSecretState;

  constructor(private readonly backend: Backend) {
    super();
  }

  /** `onFailure` hears of whatever isn't an answer. Then there is nothing to set up. */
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
