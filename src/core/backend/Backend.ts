import type { Disposer } from "@/core/state/Disposer";
import type { AnswerStream } from "./AnswerStream";
import type { Command } from "./protocol";
import type { RequestIds } from "./RequestIds";
import type { OnOutcome } from "./sendRequest";
import type { AnswerSize } from "./uploadTime";

/** What controllers can use of the backend: all answers, and two ways to send. */
export interface Backend {
  readonly answers: AnswerStream;
  /**
   * Makes `rid`s unique, so that requests of the same name get their own answers. `request` does that by
   * itself.
   */
  readonly requestIds: RequestIds;
  send(command: Command): void;
  /**
   * Sends a request and calls `onOutcome` once: no need to match `rid`s, handle a reconnect or set a
   * timeout. The request is sent in this session or never. Returns a disposer for `own`; a later answer
   * is then ignored.
   *
   * For whatever moves money, use `MoneyRequest`.
   */
  request(command: Command, onOutcome: OnOutcome, size?: AnswerSize): Disposer;
}
