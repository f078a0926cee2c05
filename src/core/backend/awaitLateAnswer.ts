import type { Disposer } from "@/core/state/Disposer";
import type { AnswerStream } from "./AnswerStream";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";

/**
 * Waits on where `request` has given up: the order has left, and its answer may come as long as the session
 * lasts. Tells it once, or nothing where the session has ended without one.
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
