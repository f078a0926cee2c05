import type { Backend } from "@/core/backend/Backend";
import type { OnOutcome } from "@/core/backend/sendRequest";
import { siteConfig } from "@/core/config/siteConfig";
import type { Disposer } from "@/core/state/Disposer";
import { requestAndEmit } from "./requestAndEmit";
import type { Credentials } from "./SavedLogin";
import { buildLoginRequest, type LoginExtras } from "./sessionRequests";

export interface LoginAttempt extends Credentials {
  readonly extras?: LoginExtras;
}

/** Sends login requests, with typed or saved credentials, and keeps the latest attempt. */
export class LoginAttempts {
  current?: LoginAttempt;
  private count = 0;

  constructor(private readonly backend: Backend) {}

  /** `rid` is the id under which all listeners get the answer. */
  send(attempt: LoginAttempt, rid: string, onOutcome: OnOutcome): Disposer {
    this.current = attempt;
    const { username, password, extras } = attempt;
    // With accounts shared among sites, each login needs a `rid` of its own.
    const isShared = siteConfig().features.uniqueGamingAccount;
    return requestAndEmit(
      this.backend,
      buildLoginRequest(username, password, extras, rid),
      onOutcome,
      isShared ? `UNIQUE_ACCOUNT_LOGIN_${this.count++}` : rid,
    );
  }

  forget() {
    this.current = undefined;
  }
}
