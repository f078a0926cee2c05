import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { readDecision } from "@/core/backend/readDecision";
import { onNewSession } from "@/core/backend/sessionEvents";
import { reportError } from "@/core/diagnostics/reportError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { FormFieldState } from "./FormFieldState";

/** Somebody who types isn't asked about after each key. */
const typingPause = 300;

/** An answer of the backend, whether it says yes or no. */
export interface Decision {
  readonly isRefused: boolean;
  readonly answer: CustomCorvexAnswer;
}

/** Whom a check can ask. */
export interface InquiryTransport {
  /** Nothing when the backend gives no answer, or says that it can't tell now. */
  request(command: Command): Promise<Decision | undefined>;
  /** Nobody waits for the verdict any more. */
  readonly signal: AbortSignal;
}

interface Inquiry<Verdict> {
  /** Whether anybody needs to be asked about this value. */
  readonly concerns: (value: string) => boolean;
  /** Nothing when nobody could tell. */
  readonly find: (value: string, transport: InquiryTransport) => Promise<Verdict | undefined>;
}

/** What others think of a value while the player still types. A verdict counts for its value alone. */
export class FieldCheck<Verdict> extends ChangeNotifier {
  value = "";
  /** `failed`: nobody could tell, so the player may try again. */
  status: "none" | "checking" | "done" | "failed" = "none";
  verdict?: Verdict;

  private cancel?: Disposer;

  constructor(
    private readonly backend: Backend,
    private readonly inquiry: Inquiry<Verdict>,
  ) {
    super();
  }

  start() {
    this.own(
      onNewSession(this.backend, () => {
        if (this.status === "checking" || this.status === "failed") this.askNow();
      }),
    );
  }

  /** Asks about whatever the field holds from now on. */
  follow(field: FormFieldState) {
    const check = () => this.check(String(field.sentValue ?? ""));
    this.own(field.addListener(check), "field");
    check();
  }

  /** Asks about a value once the player pauses. The one before is forgotten at once. */
  readonly check = (value: string) => {
    if (value === this.value) return;
    this.forget(value);
    if (this.inquiry.concerns(value)) {
      this.status = "checking";
      this.cancel = this.own(after(typingPause, () => this.askNow()));
    }
    this.notify();
  };

  /** Once more about the same value, at once, unless the answer is still to come. */
  readonly retry = () => {
    if (this.status !== "checking") this.askNow();
  };

  /** Somebody else has found out about the value. */
  settle(verdict: Verdict | undefined) {
    this.forget(this.value);
    this.verdict = verdict;
    this.status = verdict === undefined ? "failed" : "done";
    this.notify();
  }

  private askNow() {
    const { value } = this;
    this.forget(value);
    if (!this.inquiry.concerns(value)) return;
    this.status = "checking";
    const waiting = new AbortController();
    const { signal } = waiting;
    this.cancel = this.own(() => waiting.abort());
    const request = (command: Command) => this.sendRequest(command, signal);
    this.inquiry
      .find(value, { request, signal })
      .catch((error) => void reportError(error, "check of a field"))
      .then((verdict) => {
        if (!signal.aborted) this.settle(verdict ?? undefined);
      });
    this.notify();
  }

  private sendRequest(command: Command, signal: AbortSignal): Promise<Decision | undefined> {
    return new Promise((resolve) => {
      if (signal.aborted) return;
      const stop = this.backend.request(command, (outcome) => {
        const answer = readDecision(outcome);
        resolve(answer && { isRefused: outcome.status === "refused", answer });
      });
      signal.addEventListener("abort", stop);
    });
  }

  private forget(value: string) {
    this.cancel?.();
    this.value = value;
    this.verdict = undefined;
    this.status = "none";
  }
}
