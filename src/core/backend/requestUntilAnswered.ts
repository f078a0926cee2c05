import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { Backend } from "./Backend";
import type { Command } from "./protocol";
import { type RequestOutcome, shouldRetryOnReconnect } from "./sendRequest";
import { onNewSession } from "./sessionEvents";
import { notSentAnswer } from "./syntheticAnswers";
import { type AnswerSize, downloadTime } from "./uploadTime";

/** What takes longer counts as not sent. If it's answered all the same, `onOutcome` hears that, too. */
const timeout = 15_000;

/**
 * For what a page shows: without a connection, the question waits for the next one. `begin` makes it
 * each time, so that it follows the clock and the player's choices.
 */
export function requestUntilAnswered(
  backend: Pick<Backend, "answers" | "request">,
  begin: () => Command,
  onOutcome: (outcome: RequestOutcome, command: Command) => void,
  size: AnswerSize = "usual",
): Disposer {
  let dispose: Disposer = () => undefined;
  const ask = () => {
    dispose();
    const command = begin();
    const answer = notSentAnswer(command.rid ?? command.command);
    const giveUp = () => onOutcome({ status: "notSent", answer }, command);
    let stopWaiting = after(timeout + downloadTime(size), giveUp);
    const disposers = [
      () => stopWaiting(),
      onNewSession(backend, ask),
      backend.request(
        command,
        (outcome) => {
          if (!shouldRetryOnReconnect(outcome)) {
            dispose();
            onOutcome(outcome, command);
          } else if (size !== "usual") {
            // Nothing is on its way any more that would need the time.
            stopWaiting();
            stopWaiting = after(timeout, giveUp);
          }
        },
        size,
      ),
    ];
    dispose = () => {
      for (const stop of disposers) stop();
    };
  };
  ask();
  return () => dispose();
}
