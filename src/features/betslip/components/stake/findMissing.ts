import type { DudCard, Problem } from "../../cards/DudCard";
import type { EditDudState } from "../../EditedBet";

interface Slip {
  readonly cards: readonly DudCard[];
  readonly problem?: Problem;
  readonly isLoggedIn: boolean;
  readonly edited?: EditDudState;
}

/** The text above the button that places the bets: what is missing, or what the player should know. */
export function findMissing({ cards, problem, isLoggedIn, edited }: Slip): Problem | undefined {
  // A bet that can't be cashed out can't be changed either. Neither a stake nor a login would help.
  if (edited && !edited.cashOutAmount.gt(0)) return { key: "EDIT_DUD_NOT_AVAILABLE" };
  if (!problem) return edited && { key: "EDIT_DUD_WARNING" };
  if (!isLoggedIn) return { key: "COUPON.ERROR.SIGN_ON_FOR_DUD" };
  if (problem.key !== "COUPON.THERE_ARE_NO_VALID_BETS_TO_PLACE") return problem;
  // Once a stake is entered, its field shows what is wrong with it.
  const isUntouched = cards.every(({ stake }) => stake === "");
  const isStakeMissing = isUntouched && cards.some((card) => !card.selectionsProblem);
  return isStakeMissing ? problem : undefined;
}
