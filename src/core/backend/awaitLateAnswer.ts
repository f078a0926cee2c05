import type { Disposer } from "@/core/state/Disposer";
import type { AnswerStream } from "./AnswerStream";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";

/**
 * Keeps waiting after `request` has timed out: the order was sent, and its answer can come until the
 * session ends. Calls `onEnd` once, with `undefined` if the session has ended without an answer.
 */
export function awaitLateAnswer(
  answers: AnswerStream,
  rid: string,
  onEnd: (answer?: CustomCorvexAnswer) => void,
): Disposer {
  const dispose = answers.addListener((answer) => {
    const isOver = answer.rid === "RECONNECT";
    if (!isOver && (answer.rid !== rid || answer.isFromClient)) return;
    dispose();
    onEnd(isOver ? undefined : answer);
  });
  return dispose;
}
