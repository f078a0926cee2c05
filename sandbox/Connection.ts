import type { Json } from "../src/core/backend/protocol";
import type { Faults, Passage } from "./Faults";
import { translateAnswer } from "./translateAnswer";

/** One client's open socket. Nothing arrives before `send` has returned. */
export abstract class Connection {
  onMessage?: (text: string) => void;
  onClose?: () => void;
  /** False from the start when the world refuses connections. */
  isOpen = true;

  constructor(protected readonly faults: Faults) {}

  /** What whoever is at the other end reads. */
  abstract readonly language: string | undefined;
  /** What faults know a frame by. */
  protected abstract passageOf(text: string): Passage;
  /** A frame has arrived from the client. */
  protected abstract receive(text: string): void;
  /** The line has just ended, by either side. */
  protected abstract onDisconnect(): void;

  /** The client's side: a frame for the world. */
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

  /** The world's side: a frame for the client. */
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
