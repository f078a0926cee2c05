import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { RequestOutcome } from "./sendRequest";

/**
 * What became of a command that changes something. `refused` and `notSent`: nothing has happened, and a
 * new try is safe. `unknown`: it may have been carried out or not; the truth may follow as a second outcome.
 */
export type OrderOutcome =
  | { readonly status: "accepted" | "refused" | "notSent"; readonly answer: CustomCorvexAnswer }
  | { readonly status: "unknown" };

/** The backend's door got no answer from what lies behind it, which may have done its work. */
const noResponse = "99";

export function toOrderOutcome(outcome: RequestOutcome): OrderOutcome {
  if (outcome.status === "lost") return { status: "unknown" };
  const { status, answer } = outcome;
  if (status === "refused" && answer.errorCode === noResponse) return { status: "unknown" };
  return { status: status === "answered" ? "accepted" : status, answer };
}
