import type { Json } from "../src/core/backend/protocol";
import type { Faults, Passage } from "./Faults";
import { translateAnswer } from "./translateAnswer";

/** One client's open socket. Answers arrive asynchronously, never before `send` has returned. */
export abstract class Connection {
  onMessage?: (text: string) => void;
  onClose?: () => void;
  /** False from the start when the world refuses connections. */
  isOpen = true;

  constructor(protected readonly faults: Faults) {}

  /** The client's language; answers are translated into it. */
  abstract readonly language: string | undefined;
  /** The frame's command or path, by which faults are limited to certain frames. */
  protected abstract passageOf(text: string): Passage;
  /** Handles a frame from the client. */
  protected abstract receive(text: string): void;
  /** Called once when either side has closed the connection. */
  protected abstract onDisconnect(): void;

  /** Carries a frame from the client to the server. */
  send(text: string) {
    if (!this.isOpen) return;
    const passage = this.passageOf(text);
    if (this.faults.breaks("before", passage)) return this.close();
    for (const delivery of this.faults.carry("in", passage, text)) {
      const arrive = () => {
        if (this.isOpen) this.receive(delivery.text);
        if (this.faults.breaks("during", passage)) this.close();
      };
      if (delivery.ms > 0) setTimeout(arrive, delivery.ms);
      else arrive();
    }
  }

  close() {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.onDisconnect();
    setTimeout(() => this.onClose?.(), 0);
  }

  /** Carries a frame from the server to the client. */
  protected deliver(passage: Passage, frame: Json) {
    const isLast = this.faults.breaks("after", passage);
    const written = JSON.stringify(translateAnswer(frame, this.language));
    for (const { text, ms } of this.faults.carry("out", passage, written)) {
      setTimeout(() => {
        if (this.isOpen) this.onMessage?.(text);
        if (isLast) this.close();
      }, ms);
    }
  }
}
