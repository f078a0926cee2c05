import { reportError } from "@/core/diagnostics/reportError";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/** Why a wallet did not do what it was asked to. */
export type WalletProblem = "REFUSED" | "UNANSWERED" | "BROKEN";

interface Listener<Answer> {
  onAnswer(answer: Answer): void;
  onProblem(problem: WalletProblem): void;
  /** Takes an answer that nobody waits for any more. */
  drop?(answer: Answer): void;
}

/** Waits for a wallet: one answer, or one reason why there is none. The result gives up on it. */
export function askWallet<Answer>(
  question: Promise<Answer | undefined>,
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
  question.then(take, (error) => {
    if (isOver) return;
    dispose();
    reportError(error, "crypto wallet");
    onProblem("BROKEN");
  });
  return dispose;
}
