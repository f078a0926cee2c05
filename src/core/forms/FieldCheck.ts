import type { Outcome } from "@/core/backend/askOver";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";

/** Somebody who types isn't asked about after each key. */
const typingPause = 300;

/** An answer of the backend, whether it says yes or no. */
export interface Decision {
  readonly isRefused: boolean;
  readonly answer: CustomCorvexAnswer;
}

interface Question<Verdict> {
  /** What asks about a value; nothing for one that needs no asking. */
  readonly ask: (value: string) => Command | undefined;
  readonly read: (decision: Decision) => Verdict;
}

/** What the backend thinks of a value while the player still types. A verdict counts for its value alone. */
export class FieldCheck<Verdict> extends ChangeNotifier {
  value = "";
  /** `failed`: nobody could tell, so the player may try again. */
  status: "none" | "checking" | "done" | "failed" = "none";
  verdict?: Verdict;

  private cancel?: End;

  constructor(
    private readonly backend: Backend,
    private readonly question: Question<Verdict>,
  ) {
    super();
  }

  start() {
    this.own(
      this.backend.answers.listen(({ rid }) => {
        const isOpen = this.status === "checking" || this.status === "failed";
        if (rid === "RECONNECT" && isOpen) this.askNow();
      }),
    );
  }

  /** Asks about a value once the player pauses. The one before is forgotten at once. */
  readonly check = (value: string) => {
    if (value === this.value) return;
    this.forget(value);
    if (this.question.ask(value)) {
      this.status = "checking";
      this.cancel = this.own(after(typingPause, () => this.askNow()));
    }
    this.notify();
  };

  /** Once more about the same value, at once. */
  readonly retry = () => this.askNow();

  private askNow() {
    const command = this.question.ask(this.value);
    this.forget(this.value);
    if (!command) return;
    this.status = "checking";
    this.cancel = this.own(this.backend.ask(command, (outcome) => this.onOutcome(outcome)));
    this.notify();
  }

  private onOutcome(outcome: Outcome) {
    if (outcome.status === "lost" || outcome.status === "notSent") {
      this.status = "failed";
    } else {
      const { status, answer } = outcome;
      this.verdict = this.question.read({ isRefused: status === "refused", answer });
      this.status = "done";
    }
    this.notify();
  }

  private forget(value: string) {
    this.cancel?.();
    this.value = value;
    this.verdict = undefined;
    this.status = "none";
  }
}
