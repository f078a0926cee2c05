import type { Disposer } from "@/core/state/Disposer";
import type { AnswerStream } from "./AnswerStream";
import type { OnOutcome } from "./askOver";
import type { Command } from "./protocol";
import type { RequestNames } from "./RequestNames";
import type { AnswerSize } from "./uploadTime";

/** What controllers get of the backend: every answer, and two ways to send. */
export interface Backend {
  readonly answers: AnswerStream;
  /** Tells apart the answers to several requests of one name. `ask` uses it by itself. */
  readonly names: RequestNames;
  send(command: Command): void;
  /**
   * One question, one outcome: nobody else has to match names, wait for a reconnect or set a time
   * limit. It leaves in this session or never. The result, for `own`, ends the wait; what comes
   * later is nobody's. Whatever moves money goes through `MoneyRequest`.
   */
  ask(command: Command, onOutcome: OnOutcome, size?: AnswerSize): Disposer;
}
