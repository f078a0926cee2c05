import type { DudCard, Problem } from "../../cards/DudCard";
import type { EditDudState } from "../../EditedBet";

interface Slip {
  readonly cards: readonly DudCard[];
  readonly problem?: Problem;
  readonly isLoggedIn: boolean;
  readonly edited?: EditDudState;
}

/** What the player has to do or to know before the bets can be placed. */
export function findMissing({ cards, problem, isLoggedIn, edited }: Slip): Problem | undefined {
  // Neither a stake nor a login would help.
  if (edited && !edited.cashOutAmount.gt(0)) return { key: "EDIT_DUD_NOT_AVAILABLE" };
  if (!problem) return edited && { key: "EDIT_DUD_WARNING" };
  if (!isLoggedIn) return { key: "COUPON.ERROR.SIGN_ON_FOR_DUD" };
  if (problem.key !== "COUPON.THERE_ARE_NO_VALID_BETS_TO_PLACE") return problem;
  // Once a stake is typed, its field says what is wrong with it.
  const isUntouched = cards.every(({ stake }) => stake === "");
  const isStakeMissing = isUntouched && cards.some((card) => !card.selectionsProblem);
  return isStakeMissing ? problem : undefined;
}
