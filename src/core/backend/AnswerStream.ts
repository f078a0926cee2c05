import { reportError } from "@/core/diagnostics/reportError";
import type { Disposer } from "@/core/state/Disposer";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";

type Listener<Answer> = (answer: Answer) => void;

/**
 * An event emitter for answers: calls all listeners with each answer, in order. An answer emitted during
 * a delivery is queued behind it, and a listener that throws doesn't stop the others.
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

  /**
   * Listeners that are called before all others. For the sender of a request, whose state must be up to
   * date by the time that others see the answer.
   */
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
      // An earlier listener may have removed this one.
      if (!this.first.has(listener) && !this.listeners.has(listener)) continue;
      try {
        listener(answer);
      } catch (error) {
        reportError(error, "answer listener");
      }
    }
  }
}
