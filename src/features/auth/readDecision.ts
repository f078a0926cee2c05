import type { Outcome } from "@/core/backend/askOver";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";

/** The backend's ways to say that it can't say anything now. */
const unavailable = ["3", "23", "99"];

/** What the backend says to a question. Nothing when it can't say anything now: ask again later. */
export function readDecision(outcome: Outcome): CustomCorvexAnswer | undefined {
  if (outcome.status === "lost" || outcome.status === "notSent") return undefined;
  return unavailable.includes(outcome.answer.errorCode) ? undefined : outcome.answer;
}
