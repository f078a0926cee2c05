import { reportError } from "@/core/diagnostics/reportError";
import type { AnswerStream } from "./AnswerStream";

/**
 * Hands out unique `rid`s. A request gets a number appended while another of the same name is in flight,
 * so that each takes its own answer, in whatever order they arrive.
 */
export class RequestIds {
  private readonly taken = new Map<string, (() => void) | undefined>();

  /**
   * Must be the first listener: a request repeated from an answer's listener then gets the same `rid`.
   */
  constructor(answers: AnswerStream) {
    answers.addFirstListener(({ rid }) => this.taken.delete(rid));
  }

  /**
   * Returns the `rid` to send a request with. `onLost` is called if its session ends without an answer.
   */
  take(name: string, onLost?: () => void): string {
    let free = name;
    for (let number = 2; this.taken.has(free); number++) free = `${name}_${number}`;
    this.taken.set(free, onLost);
    return free;
  }

  /**
   * Frees all `rid`s, since an ended session sends no more answers, and calls each request's `onLost`.
   */
  endSession() {
    const lost = [...this.taken.values()];
    this.taken.clear();
    for (const tell of lost) {
      try {
        tell?.();
      } catch (error) {
        reportError(error, "lost request");
      }
    }
  }
}
