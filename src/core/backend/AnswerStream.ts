import { reportError } from "@/core/diagnostics/reportError";
import type { End } from "@/core/state/End";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";

type Listener = (answer: CustomCorvexAnswer) => void;

/**
 * Hands every answer to every listener, in order. An answer added while another is being handed out
 * waits for its turn, and a listener that fails doesn't keep the answer from the next.
 */
export class AnswerStream {
  private readonly listeners = new Set<Listener>();
  private readonly waiting: CustomCorvexAnswer[] = [];
  private isDelivering = false;

  get listenerCount() {
    return this.listeners.size;
  }

  listen(listener: Listener): End {
    const entry: Listener = (answer) => listener(answer);
    this.listeners.add(entry);
    return () => this.listeners.delete(entry);
  }

  add(answer: CustomCorvexAnswer) {
    this.waiting.push(answer);
    if (this.isDelivering) return;
    this.isDelivering = true;
    for (let next = this.waiting.shift(); next; next = this.waiting.shift()) this.deliver(next);
    this.isDelivering = false;
  }

  private deliver(answer: CustomCorvexAnswer) {
    for (const listener of [...this.listeners]) {
      // An earlier listener may have ended this one.
      if (!this.listeners.has(listener)) continue;
      try {
        listener(answer);
      } catch (error) {
        reportError(error, `answer ${answer.rid}`);
      }
    }
  }
}
