import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import type { OnOutcome } from "@/core/backend/sendRequest";
import type { Disposer } from "@/core/state/Disposer";

/**
 * Sends a request whose answer other listeners need, too. They get it after `onOutcome`, and always with
 * the command's own `rid`, even if it was sent under another.
 */
export function requestAndEmit(
  backend: Backend,
  command: Command,
  onOutcome: OnOutcome,
  sentAs = command.rid,
): Disposer {
  return backend.request({ ...command, rid: sentAs }, (outcome) => {
    onOutcome(outcome);
    const { rid = "" } = command;
    if (outcome.status === "lost" || outcome.answer.rid === rid) return;
    backend.answers.emit({ ...outcome.answer, rid });
  });
}
