import type { JsonObject } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import { type CaptchaChallengeRequest, createChallengeRequest } from "./CaptchaChallengeRequest";
import { RecaptchaChallengeException } from "./RecaptchaChallengeException";

/** How long a challenge waits for a view that can show it. */
const longestWaitForView = 20_000;

interface RunningChallenge {
  readonly request: CaptchaChallengeRequest;
  readonly succeed: (token: string) => void;
  readonly fail: (error: RecaptchaChallengeException) => void;
}

/** Connects the code that needs a CAPTCHA token with the view that shows the challenge. */
export class CaptchaChallengeHost extends ChangeNotifier {
  /** The challenge that is on the screen. */
  currentRequest: CaptchaChallengeRequest | undefined;

  private running: RunningChallenge | undefined;
  private isAttached = false;

  /** Resolves with the token; fails with a `RecaptchaChallengeException`. One runs at a time. */
  runChallenge(request: CaptchaChallengeRequest): Promise<string> {
    if (this.running) {
      return Promise.reject(new RecaptchaChallengeException("captcha_challenge_already_active"));
    }
    return new Promise((succeed, fail) => {
      this.running = { request, succeed, fail };
      if (this.isAttached) this.show(request);
      else this.failAfter(longestWaitForView, "captcha_host_timeout");
    });
  }

  cancel(reason: string) {
    this.fail("captcha_cancelled", reason);
  }

  /**
   * Restarts an invisible challenge, whose page the phone may have suspended. One that the player is
   * solving stays.
   */
  restartUnseen() {
    const request = this.currentRequest;
    if (request?.version === 3) this.show(createChallengeRequest(request));
  }

  /** Call it when a view can show challenges, and `detach` when it no longer can. */
  attach() {
    this.isAttached = true;
    if (this.running) this.show(this.running.request);
  }

  detach() {
    this.isAttached = false;
    this.cancel("captcha_host_detached");
  }

  /** Handles events of the challenge's page. Ignores those of earlier pages and other senders. */
  handlePageEvent({ requestId, nonce, action, type, token, error }: JsonObject) {
    const request = this.currentRequest;
    if (requestId !== request?.id || nonce !== request?.nonce || action !== request?.action) return;
    if (type === "expired") this.fail("captcha_token_expired");
    else if (type === "error") this.fail("captcha_javascript_error", String(error ?? ""));
    else if (type !== "token") return;
    else if (typeof token === "string" && token) this.end()?.succeed(token);
    else this.fail("captcha_empty_token");
  }

  private show(request: CaptchaChallengeRequest) {
    this.currentRequest = request;
    this.failAfter(request.timeout, "captcha_challenge_timeout");
    this.notify();
  }

  private failAfter(ms: number, code: string) {
    this.own(
      after(ms, () => this.fail(code)),
      "time-out",
    );
  }

  private fail(code: string, message?: string) {
    this.end()?.fail(new RecaptchaChallengeException(code, message));
  }

  private end(): RunningChallenge | undefined {
    const { running } = this;
    this.running = undefined;
    this.currentRequest = undefined;
    this.disposeOwned("time-out");
    this.notify();
    return running;
  }
}
