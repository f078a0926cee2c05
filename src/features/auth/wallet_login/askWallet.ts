import { reportError } from "@/core/diagnostics/reportError";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** Why a wallet didn't do something. */
export type WalletProblem = "REFUSED" | "UNANSWERED" | "BROKEN";

interface Listener<Answer> {
  onAnswer(answer: Answer): void;
  onProblem(problem: WalletProblem): void;
  /** Called with an answer that comes after the timeout or the disposal. */
  drop?(answer: Answer): void;
}

/**
 * Adds a timeout to a wallet's promise. Calls exactly one of the listener's `onAnswer` and `onProblem`.
 * Returns a disposer.
 */
export function askWallet<Answer>(
  request: Promise<Answer | undefined>,
  timeout: number,
  { onAnswer, onProblem, drop }: Listener<Answer>,
): Disposer {
  let isOver = false;
  const dispose = () => {
    isOver = true;
    stopWaiting();
  };
  const stopWaiting = after(timeout, () => {
    dispose();
    onProblem("UNANSWERED");
  });
  const take = (answer: Answer | undefined) => {
    if (isOver) {
      if (answer !== undefined) drop?.(answer);
      return;
    }
    dispose();
    if (answer === undefined) onProblem("REFUSED");
    else onAnswer(answer);
  };
  request.then(take, (error) => {
    if (isOver) return;
    dispose();
    reportError(error, "crypto wallet");
    onProblem("BROKEN");
  });
  return dispose;
}
