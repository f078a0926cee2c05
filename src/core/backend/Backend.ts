import type { End } from "@/core/state/End";
import type { AnswerStream } from "./AnswerStream";
import type { OnOutcome } from "./askOver";
import type { Command } from "./protocol";

/** What controllers get of the backend: every answer, and two ways to send. */
export interface Backend {
  readonly answers: AnswerStream;
  send(command: Command): void;
  /**
   * One question, one outcome: nobody else has to match names, wait for a reconnect or set a time
   * limit. The result, for `own`, ends the wait; what comes later is nobody's.
   */
  ask(command: Command, onOutcome: OnOutcome): End;
}
