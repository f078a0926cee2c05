import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { RequestOutcome } from "./sendRequest";

/** The backend's ways to say that it can't say anything now, the last one of tax numbers alone. */
const unavailable = ["3", "23", "99", "3081"];

/** What the backend says to a question. Nothing when it can't say anything now: ask again later. */
export function readDecision(outcome: RequestOutcome): CustomCorvexAnswer | undefined {
  if (outcome.status === "lost" || outcome.status === "notSent") return undefined;
  return unavailable.includes(outcome.answer.errorCode) ? undefined : outcome.answer;
}
