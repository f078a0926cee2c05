import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { siteConfig } from "@/core/config/siteConfig";
import { openPage } from "@/core/navigation/openPage";
import type { Credentials } from "./SavedLogin";
import {
  buildLoginRequest,
  buildSendCodeWithUsernameRequest,
  type LoginExtras,
} from "./sessionRequests";

export interface LoginAttempt extends Credentials {
  readonly extras?: LoginExtras;
}

const prefix = "UNIQUE_ACCOUNT_LOGIN_";

/**
 * Sends logins and remembers the latest. Where players share one account among sites, each login has
 * a name of its own, so that an answer to an earlier one can't be taken for that to the latest.
 */
export class LoginAttempts {
  current?: LoginAttempt;
  private count = 0;
  /** Under which name the latest was sent, and what the others know it by. */
  private names?: { readonly sentAs: string; readonly rid: string };

  constructor(private readonly backend: Backend) {}

  send(attempt: LoginAttempt, rid: string) {
    this.current = attempt;
    const { username, password, extras } = attempt;
    const isShared = siteConfig().features.uniqueGamingAccount;
    const sentAs = isShared ? `${prefix}${this.count++}` : rid;
    this.names = { sentAs, rid };
    this.backend.send(buildLoginRequest(username, password, extras, sentAs));
  }

  forget() {
    this.current = undefined;
    this.names = undefined;
  }

  /** Whether the answer bears a name of its own. That of the latest login goes to everyone. */
  takeAnswer(answer: CustomCorvexAnswer): boolean {
    if (!answer.rid.startsWith(prefix)) return false;
    if (answer.rid === this.names?.sentAs) {
      this.backend.answers.add({ ...answer, rid: this.names.rid });
      this.names = undefined;
    }
    return true;
  }

  /** The latest once more, with a code from the player's phone. Nothing when it is given up. */
  async askForCode(): Promise<LoginAttempt | undefined> {
    const { current } = this;
    if (!current) return undefined;
    const { username } = current;
    this.backend.send(buildSendCodeWithUsernameRequest(username));
    const confirmationCode = await openPage("SmsConfirmPage", { username });
    if (!confirmationCode || current !== this.current) return undefined;
    return { ...current, extras: { ...current.extras, confirmationCode, encryptedToken: "" } };
  }
}
