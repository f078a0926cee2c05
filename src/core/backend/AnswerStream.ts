import { reportError } from "@/core/diagnostics/reportError";
import type { Disposer } from "@/core/state/Disposer";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";

type Listener<Answer> = (answer: Answer) => void;

/**
 * Hands every answer to every listener, in order. An answer added while another is being handed out
 * waits for its turn, and a listener that fails doesn't keep the answer from the next.
 */
export class AnswerStream<Answer = CustomCorvexAnswer> {
  private readonly first = new Set<Listener<Answer>>();
  private readonly listeners = new Set<Listener<Answer>>();
  private readonly waiting: Answer[] = [];
  private isDelivering = false;

  get listenerCount() {
    return this.first.size + this.listeners.size;
  }

  addListener(listener: Listener<Answer>, among = this.listeners): Disposer {
    const entry: Listener<Answer> = (answer) => listener(answer);
    among.add(entry);
    return () => among.delete(entry);
  }

  /** For whoever asked: what an answer means to them holds by the time that all others hear it. */
  addFirstListener(listener: Listener<Answer>): Disposer {
    return this.addListener(listener, this.first);
  }

  emit(answer: Answer) {
    this.waiting.push(answer);
    if (this.isDelivering) return;
    this.isDelivering = true;
    while (this.waiting.length > 0) this.deliver(this.waiting.shift() as Answer);
    this.isDelivering = false;
  }

  private deliver(answer: Answer) {
    for (const listener of [...this.first, ...this.listeners]) {
      // An earlier listener may have ended this one.
      if (!this.first.has(listener) && !this.listeners.has(listener)) continue;
      try {
        listener(answer);
      } catch (error) {
        reportError(error, "answer listener");
      }
    }
  }
}
