import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { RequestOutcome } from "./sendRequest";

/** Error codes that mean "can't tell now". The last one only concerns tax numbers. */
const unavailable = ["3", "23", "99", "3081"];

/** The backend's answer to a check. `undefined` if it can't tell now: try again later. */
export function readDecision(outcome: RequestOutcome): CustomCorvexAnswer | undefined {
  if (outcome.status === "lost" || outcome.status === "notSent") return undefined;
  return unavailable.includes(outcome.answer.errorCode) ? undefined : outcome.answer;
}
