import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { Outcome } from "@/core/backend/askOver";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { openPage } from "@/core/navigation/openPage";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { sendCodeToPhone } from "./codes/sendCodeToPhone";
import type { LoginAttempt, LoginAttempts } from "./LoginAttempts";
import { showLoginRefusal } from "./showLoginRefusal";
import { showFailure } from "./showRefusal";

const codeNeeded = "2472";

interface Watcher {
  /** False when the answer refuses. */
  takeLogin(answer: CustomCorvexAnswer): boolean;
  setLoading(isLoading: boolean): void;
}

/** A login with what the player types. They are told why it fails, and asked for what it needs. */
export class TypedLogin extends ChangeNotifier {
  constructor(
    private readonly backend: Backend,
    private readonly logins: LoginAttempts,
    private readonly watcher: Watcher,
  ) {
    super();
  }

  send(attempt: LoginAttempt) {
    this.watcher.setLoading(true);
    this.own(
      this.logins.send(attempt, "LOGIN", (outcome) => this.onOutcome(outcome)),
      "login",
    );
  }

  /** The player has gone another way. */
  stop() {
    this.own(() => undefined, "login");
  }

  private onOutcome(outcome: Outcome) {
    if (outcome.status !== "lost" && this.watcher.takeLogin(outcome.answer)) return;
    this.watcher.setLoading(false);
    if (outcome.status === "lost") showFailure(outcome);
    else this.onRefused(outcome.answer);
  }

  private onRefused(answer: CustomCorvexAnswer) {
    logAnalyticsEvent("login_form_error", {
      error_text: answer.errorAnalytics,
      code: readJsonPath(answer, ["status"], "number") ?? 0,
    });
    if (answer.errorCode === codeNeeded) this.askForCode();
    else showLoginRefusal(answer);
  }

  /** Tries the latest once more, with a code from the player's phone. */
  private async askForCode() {
    const { current } = this.logins;
    if (!current) return;
    const { username } = current;
    this.own(sendCodeToPhone(this.backend, username), "code");
    const confirmationCode = await openPage("SmsConfirmPage", { username });
    if (!confirmationCode || current !== this.logins.current) return;
    this.send({ ...current, extras: { ...current.extras, confirmationCode, encryptedToken: "" } });
  }
}
