import type { Disposer } from "@/core/state/Disposer";
import type { AnswerStream } from "./AnswerStream";
import type { Command } from "./protocol";
import type { RequestIds } from "./RequestIds";
import type { OnOutcome } from "./sendRequest";
import type { AnswerSize } from "./uploadTime";

/** What controllers get of the backend: every answer, and two ways to send. */
export interface Backend {
  readonly answers: AnswerStream;
  /** Tells apart the answers to several requests of one name. `request` uses it by itself. */
  readonly requestIds: RequestIds;
  send(command: Command): void;
  /**
   * One question, one outcome: nobody else has to match names, wait for a reconnect or set a time
   * limit. It leaves in this session or never. The result, for `own`, ends the wait; what comes
   * later is nobody's. Whatever moves money goes through `MoneyRequest`.
   */
  request(command: Command, onOutcome: OnOutcome, size?: AnswerSize): Disposer;
}
