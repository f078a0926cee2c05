import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { RequestOutcome } from "./sendRequest";

/**
 * What became of a command with side effects. `refused` and `notSent`: nothing has happened, and it's
 * safe to try again. `unknown`: it may have been carried out; a second outcome may still follow.
 */
export type OrderOutcome =
  | { readonly status: "accepted" | "refused" | "notSent"; readonly answer: CustomCorvexAnswer }
  | { readonly status: "unknown" };

/** Gateway timeout: the service behind the backend may still have carried it out. */
const noResponse = "99";

export function toOrderOutcome(outcome: RequestOutcome): OrderOutcome {
  if (outcome.status === "lost") return { status: "unknown" };
  const { status, answer } = outcome;
  if (status === "refused" && answer.errorCode === noResponse) return { status: "unknown" };
  return { status: status === "answered" ? "accepted" : status, answer };
}
