import type { AnswerStream } from "./AnswerStream";
import type { Command } from "./protocol";

/** What controllers get of the backend: every answer, and a way to send. */
export interface Backend {
  readonly answers: AnswerStream;
  send(command: Command): void;
}
