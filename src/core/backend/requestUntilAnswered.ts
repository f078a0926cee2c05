import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import type { Backend } from "./Backend";
import type { Command } from "./protocol";
import { type RequestOutcome, shouldRetryOnReconnect } from "./sendRequest";
import { onNewSession } from "./sessionEvents";
import { notSentAnswer } from "./syntheticAnswers";
import { type AnswerSize, downloadTime } from "./uploadTime";

/**
 * In ms. After this time the request counts as not sent, but `onOutcome` is called again if an answer
 * still comes.
 */
const timeout = 15_000;

/**
 * For data that a page shows: without a connection, the request is sent on reconnect. `begin` builds it
 * each time, so it can depend on the time and the player's choices.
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
            // The connection was lost. The longer timeout was only for the download, so back to the
            // usual one.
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
