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

/** Debounce in ms: the backend isn't asked after each key. */
const typingPause = 300;

/** The backend's answer, be it a yes or a refusal. */
export interface Decision {
  readonly isRefused: boolean;
  readonly answer: CustomCorvexAnswer;
}

/** Lets a check send requests to the backend. */
export interface InquiryTransport {
  /** `undefined` if the backend gives no answer, or says that it can't tell now. */
  request(command: Command): Promise<Decision | undefined>;
  /** Aborted when the verdict is no longer needed. */
  readonly signal: AbortSignal;
}

interface Inquiry<Verdict> {
  /** Whether this value needs a request at all. */
  readonly concerns: (value: string) => boolean;
  /** `undefined` if there is no verdict, because a request failed. */
  readonly find: (value: string, transport: InquiryTransport) => Promise<Verdict | undefined>;
}

/**
 * Checks a field's value with the backend or a service while the player types. Each new value drops the
 * verdict on the one before.
 */
export class FieldCheck<Verdict> extends ChangeNotifier {
  value = "";
  /** `failed`: the check got no verdict, so the player may try again. */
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

  /** Checks the field's value now and after each change. */
  follow(field: FormFieldState) {
    const check = () => this.check(String(field.sentValue ?? ""));
    this.own(field.addListener(check), "field");
    check();
  }

  /** Debounced. The verdict on the former value is dropped at once. */
  readonly check = (value: string) => {
    if (value === this.value) return;
    this.forget(value);
    if (this.inquiry.concerns(value)) {
      this.status = "checking";
      this.cancel = this.own(after(typingPause, () => this.askNow()));
    }
    this.notify();
  };

  /** Checks the same value again, without the debounce. Does nothing while a check is under way. */
  readonly retry = () => {
    if (this.status !== "checking") this.askNow();
  };

  /** Sets a verdict that another request has given, such as the registration itself. */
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
