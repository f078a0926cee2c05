import type { CommandGate } from "@/core/backend/CommandQueue";
import type { CorvexSession } from "@/core/backend/CorvexSession";
import type { SessionWatcher } from "@/core/backend/CorvexSocket";
import { manualRetries } from "@/core/backend/manualRetries";
import type { Command } from "@/core/backend/protocol";
import { describeActionsForLog } from "@/core/backend/redaction/describeActionsForLog";
import { log } from "@/core/diagnostics/log";
import { onAppForeground } from "@/core/platform/onAppForeground";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import { CaptchaVerifier, type VerifierInputs } from "./CaptchaVerifier";
import { addCaptchaToken, findProtectedAction } from "./protectedActions";

/** In ms, from a failed validation to the next try, once the app has started. */
const failurePause = 60_000;

/** Commands that pass at once: they open and validate the session for which all others wait. */
const freeCommands = ["", "request_session", "validate_recaptcha"];

export interface CaptchaGateInputs extends VerifierInputs {
  /** False if a mobile key validates the sessions instead. */
  readonly isEnabled: () => boolean;
}

/** One attempt to validate a session. Each new session and each retry begins another. */
interface SessionProof {
  readonly sid?: string;
  /** Whether the session is valid. All commands that wait for the validation share this promise. */
  result?: Promise<boolean>;
  hasFailed?: boolean;
  /** The app was in the background meanwhile, and the phone may have suspended the challenge. */
  isInterrupted?: boolean;
}

/**
 * Holds back commands until the backend is convinced that a person sends them. First the session is
 * validated by a CAPTCHA, then each command for which the session requires it.
 */
export class CaptchaGate extends ChangeNotifier implements CommandGate, SessionWatcher {
  private readonly verifier: CaptchaVerifier;
  private proof: SessionProof = {};
  private isStartupReady = false;
  private isStartupFinished = false;
  private retryAt = 0;

  constructor(private readonly inputs: CaptchaGateInputs) {
    super();
    this.verifier = new CaptchaVerifier(inputs);
    this.own(() => this.verifier.dispose());
  }

  async protectCommand(command: Command): Promise<Command | undefined> {
    const { command: name } = command;
    if (!this.inputs.isEnabled() || freeCommands.includes(name)) return command;
    const session = this.inputs.currentSession();
    if (!session?.recaptchaEnabled) return command;

    const { recaptchaVersion: version } = session;
    if (version === 3 && !(await this.ensureSessionValidated(session))) return undefined;
    const action = findProtectedAction(name, session.recaptchaActions);
    if (!action) return command;

    log(
      "captcha",
      `Protecting Corvex command=${name} with action=${action} and reCAPTCHA v${version}.`,
    );
    if (version === 3) {
      return (await this.verifier.verifyAction(action, session)) ? command : undefined;
    }
    if (version === 2) {
      const token = await this.verifier.requestVisibleToken(action, session);
      return token ? addCaptchaToken(command, token) : undefined;
    }
    log(
      "captcha",
      `Command=${name} is listed as protected, but recaptcha_version=${version} is unsupported.`,
    );
    return undefined;
  }

  sessionChanged(session: CorvexSession) {
    if (session.sid === this.proof.sid) return;
    this.leaveSession("corvex_session_changed", session.sid);
    const { recaptchaEnabled, recaptchaVersion, siteKey, recaptchaActions } = session;
    log(
      "captcha",
      `request_session CAPTCHA config: enabled=${recaptchaEnabled}, version=${recaptchaVersion}, siteKeyPresent=${siteKey !== ""}, siteKeyLength=${siteKey.length}, actions=${describeActionsForLog(recaptchaActions)}.`,
    );
  }

  sessionClosed() {
    this.leaveSession("corvex_session_closed");
  }

  /** Call it once challenges can be shown. Sessions aren't validated before. */
  markStartupReady() {
    this.isStartupReady = true;
    this.own(
      onAppForeground(() => this.onReturn()),
      "returns",
    );
    this.own(
      manualRetries.addListener(() => this.tryFailedAgain()),
      "retries",
    );
    this.notify();
  }

  /**
   * Validates the current or next session. Resolves with false if that fails, or `cancel` resolves
   * first.
   */
  startupValidation(cancel: Promise<unknown>): Promise<boolean> {
    return Promise.race([this.validateAnySession(), cancel.then(() => false)]);
  }

  /**
   * Call it when start-up has ended. From then on, failed validations are retried automatically; one
   * that has failed already is retried now.
   */
  markStartupFinished() {
    this.isStartupFinished = true;
    if (this.proof.hasFailed) this.resetAfterStartupFailure();
  }

  resetAfterStartupFailure() {
    this.beginProof(this.proof.sid);
  }

  private async validateAnySession(): Promise<boolean> {
    if (!this.inputs.isEnabled()) return true;
    await this.until(() => this.inputs.currentSession() !== undefined);
    const { proof } = this;
    const isValid = await this.validateSession();
    // If another attempt has begun meanwhile, as for a new session, only its result counts.
    return proof === this.proof ? isValid : this.validateAnySession();
  }

  /**
   * Resolves with true once the session is validated, however many attempts fail before; with false if
   * the session ends first.
   */
  private async ensureSessionValidated({ sid }: CorvexSession): Promise<boolean> {
    while (this.inputs.currentSession()?.sid === sid) {
      const { proof } = this;
      if (await this.validateSession()) return proof === this.proof;
      if (this.isStartupFinished && proof === this.proof) this.logPause();
      await this.until(() => proof !== this.proof);
    }
    return false;
  }

  private async validateSession(): Promise<boolean> {
    const session = this.inputs.currentSession();
    if (!session) return false;
    const { recaptchaEnabled, recaptchaVersion: version } = session;
    if (!recaptchaEnabled || version === 2) return true;
    if (version !== 3) {
      log("captcha", `Unsupported recaptcha_version=${version}; session remains blocked.`);
      return false;
    }
    this.proof.result ??= this.prove(session);
    return this.proof.result;
  }

  private async prove(session: CorvexSession): Promise<boolean> {
    const { proof } = this;
    await this.until(() => this.isStartupReady);
    const isValid = await this.verifier.verifyAction("validate_session", session);
    proof.hasFailed = !isValid;
    if (isValid || proof !== this.proof) return isValid;
    if (proof.isInterrupted) this.resetAfterStartupFailure();
    else if (this.isStartupFinished) this.retryLater();
    return false;
  }

  private onReturn() {
    this.proof.isInterrupted = true;
    this.inputs.challengeHost.restartUnseen();
    this.tryFailedAgain();
  }

  /** Does nothing during start-up, which shows the player the failure and its own "try again" button. */
  private tryFailedAgain() {
    if (this.proof.hasFailed && this.isStartupFinished) this.resetAfterStartupFailure();
  }

  private retryLater() {
    this.retryAt = Date.now() + failurePause;
    this.own(
      after(failurePause, () => this.resetAfterStartupFailure()),
      "retry",
    );
  }

  private logPause() {
    const seconds = Math.round((this.retryAt - Date.now()) / 1000);
    log(
      "captcha",
      `Corvex command queue is paused after a post-startup CAPTCHA failure; retrying in ${seconds} seconds unless the session changes.`,
    );
  }

  private leaveSession(reason: string, nextSid?: string) {
    this.beginProof(nextSid);
    this.verifier.sessionChanged();
    this.inputs.challengeHost.cancel(reason);
  }

  private beginProof(sid: string | undefined) {
    this.proof = { sid };
    this.disposeOwned("retry");
    this.notify();
  }

  /** Waits for the condition, which is looked at again with every change. */
  private until(condition: () => boolean): Promise<void> {
    return new Promise((resolve) => {
      const check = () => {
        if (!condition()) return;
        dispose();
        resolve();
      };
      const dispose = this.own(this.addListener(check));
      check();
    });
  }
}
