import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import type { OnOutcome } from "@/core/backend/sendRequest";
import type { Disposer } from "@/core/state/Disposer";

/**
 * Asks what others want to know the answer of, too: they hear it after whoever asked, and always
 * under the command's own name, even where it had to be sent under another.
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
