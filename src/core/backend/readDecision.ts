import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { RequestOutcome } from "./sendRequest";

/** Error codes that mean "can't tell now". The last one only concerns tax numbers. */
const unavailable = ["3", "23", "99", "3081"];

/**
 * The backend's answer, whether it accepted or refused. `undefined` if there is none, or if it says that
 * it can't tell now: try again later.
 */
export function readDecision(outcome: RequestOutcome): CustomCorvexAnswer | undefined {
  if (outcome.status === "lost" || outcome.status === "notSent") return undefined;
  return unavailable.includes(outcome.answer.errorCode) ? undefined : outcome.answer;
}
