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
  if (!problem) return edited && describeEditing(edited);
  if (!isLoggedIn) return { key: "COUPON.ERROR.SIGN_ON_FOR_DUD" };
  if (problem.key !== "COUPON.THERE_ARE_NO_VALID_BETS_TO_PLACE") return problem;
  // Once a stake is typed, its field says what is wrong with it.
  const isUntouched = cards.every(({ stake }) => stake === "");
  const isStakeMissing = isUntouched && cards.some((card) => !card.selectionsProblem);
  return isStakeMissing ? problem : undefined;
}

const describeEditing = ({ cashOutAmount }: EditDudState): Problem => ({
  key: cashOutAmount.gt(0) ? "EDIT_DUD_WARNING" : "EDIT_DUD_NOT_AVAILABLE",
});
