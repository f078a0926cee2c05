import { reportError } from "@/core/diagnostics/reportError";
import type { AnswerStream } from "./AnswerStream";

/**
 * The names of requests whose answer can still come. A second one of the same name gets a number
 * behind it, so that neither takes the other's answer, in whatever order they come.
 */
export class RequestIds {
  private readonly taken = new Map<string, (() => void) | undefined>();

  /** Made before anyone else listens: whoever asks again at an answer finds its name free. */
  constructor(answers: AnswerStream) {
    answers.addFirstListener(({ rid }) => this.taken.delete(rid));
  }

  /** The name to send a request under. `onLost` tells that its session ended without an answer. */
  take(name: string, onLost?: () => void): string {
    let free = name;
    for (let number = 2; this.taken.has(free); number++) free = `${name}_${number}`;
    this.taken.set(free, onLost);
    return free;
  }

  /** The session is over, and with it every answer that was still to come. */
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
