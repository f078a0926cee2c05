import type { AnswerStream } from "@/core/backend/AnswerStream";
import type { CorvexSession } from "@/core/backend/CorvexSession";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { findFallbackSiteKey } from "@/core/backend/redaction/findFallbackSiteKey";
import { logSafeCode } from "@/core/backend/redaction/logSafeCode";
import { redactForLog } from "@/core/backend/redaction/redactForLog";
import { log } from "@/core/diagnostics/log";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { RecaptchaChallengeVersion } from "./CaptchaChallengeRequest";
import { type ChallengeInputs, requestChallengeToken } from "./requestChallengeToken";

/** How long the backend may take to judge a token. */
const validationAnswerTimeout = 20_000;

/** Error code that asks for a visible CAPTCHA (version 2). */
const verificationNeeded = "27";

export interface VerifierInputs extends ChallengeInputs {
  readonly answers: AnswerStream;
  /** Sends a command without queueing it, and only while this session is open. */
  readonly send: (command: Command, sid: string) => void;
  readonly currentSession: () => CorvexSession | undefined;
}

/** Gets tokens and has the backend judge them, strictly one after another. */
export class CaptchaVerifier extends ChangeNotifier {
  private last: Promise<unknown> = Promise.resolve();
  private validationCounter = 0;

  constructor(private readonly inputs: VerifierInputs) {
    super();
  }

  /**
   * Resolves with true if the backend accepts a token for this action. Always false once the session has
   * ended.
   */
  verifyAction(action: string, session: CorvexSession): Promise<boolean> {
    return this.runExclusive(async () => {
      const answer = await this.validate(action, session, session.siteKey, 3);
      if (!answer) return false;
      if (isValidationSuccess(answer)) return true;
      const { error, errorCode, data } = answer;
      if (errorCode === verificationNeeded) return this.verifyVisibly(action, session, data);
      log(
        "captcha",
        `validate_recaptcha v3 rejected action=${action}: errorCode=${logSafeCode(errorCode)}, error=${error}, data=${describe(data)}`,
      );
      return false;
    });
  }

  /** The token of a challenge that the player sees and solves. */
  requestVisibleToken(action: string, session: CorvexSession): Promise<string | undefined> {
    return this.runExclusive(() => this.requestToken(action, session, session.siteKey, 2));
  }

  /** Stops waiting for answers of the last session. */
  sessionChanged() {
    this.notify();
  }

  private async verifyVisibly(action: string, session: CorvexSession, challenge: JsonObject) {
    const siteKey = findFallbackSiteKey(challenge);
    if (!siteKey) {
      log(
        "captcha",
        `Corvex returned code=27 for action=${action}, but the v2 site key location is unknown. Please provide the matching raw [RECAPTCHA_DIAGNOSTIC] log.`,
      );
      return false;
    }
    log(
      "captcha",
      `Corvex requested v2 fallback for action=${action} and returned a site key (length=${siteKey.length}, changed=${siteKey !== session.siteKey}).`,
    );
    const answer = await this.validate(action, session, siteKey, 2);
    if (!answer) return false;
    if (isValidationSuccess(answer)) return true;
    log(
      "captcha",
      `validate_recaptcha v2 fallback failed for action=${action}: errorCode=${logSafeCode(answer.errorCode)}, data=${describe(answer.data)}.`,
    );
    return false;
  }

  /** Gets a token and sends it to the backend. `undefined` if there is no token or no answer. */
  private async validate(
    action: string,
    session: CorvexSession,
    siteKey: string,
    version: RecaptchaChallengeVersion,
  ): Promise<CustomCorvexAnswer | undefined> {
    const token = await this.requestToken(action, session, siteKey, version);
    if (!token || !this.isCurrent(session)) return undefined;

    this.validationCounter += 1;
    const rid = `CAPTCHA_${this.validationCounter}`;
    const answer = this.waitForAnswer(rid, action, session);
    log(
      "captcha",
      `Sending validate_recaptcha: rid=${rid}, action=${action}, version=v${version}. Token is redacted.`,
    );
    const params = { action, g_recaptcha_response: token, version: `v${version}` };
    this.inputs.send({ command: "validate_recaptcha", params, rid }, session.sid);
    return answer;
  }

  private waitForAnswer(rid: string, action: string, session: CorvexSession) {
    return new Promise<CustomCorvexAnswer | undefined>((resolve) => {
      const settle = (answer?: CustomCorvexAnswer) => {
        for (const dispose of disposers) dispose();
        resolve(answer);
      };
      const giveUp = (reason: string) => {
        log("captcha", reason);
        settle();
      };
      const disposers = [
        this.inputs.answers.addListener((answer) => {
          if (answer.rid === rid) settle(answer);
        }),
        this.addListener(() => {
          if (this.isCurrent(session)) return;
          giveUp(
            `Stopped waiting for validate_recaptcha because the Corvex session changed: rid=${rid}.`,
          );
        }),
        after(validationAnswerTimeout, () => {
          giveUp(
            `Timed out waiting for validate_recaptcha response: rid=${rid}, action=${action}.`,
          );
        }),
      ].map((dispose) => this.own(dispose));
    });
  }

  private async requestToken(
    action: string,
    session: CorvexSession,
    siteKey: string,
    version: RecaptchaChallengeVersion,
  ) {
    if (!this.isCurrent(session)) return undefined;
    return requestChallengeToken(this.inputs, action, siteKey, version);
  }

  private isCurrent({ sid }: CorvexSession) {
    return this.inputs.currentSession()?.sid === sid;
  }

  private runExclusive<Result>(step: () => Promise<Result>): Promise<Result> {
    const result = this.last.then(step);
    this.last = result.catch(() => {});
    return result;
  }
}

function isValidationSuccess({ error, data }: CustomCorvexAnswer): boolean {
  if (!error && data.result !== true) {
    log(
      "captcha",
      `validate_recaptcha returned code=0 but unexpected success schema: ${describe(data)}`,
    );
  }
  return !error && data.result === true;
}

const describe = (data: JsonObject) => JSON.stringify(redactForLog(data));
