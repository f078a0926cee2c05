import type { DudCard, Problem } from "../../cards/DudCard";
import type { EditDudState } from "../../EditedBet";
import { isStakeUnfinished } from "./stakeErrors";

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
  const staked = cards.filter(({ stake }) => stake !== "");
  const wanted = staked.length > 0 ? staked : cards;
  return wanted.every(saysWhy) ? undefined : problem;
}

const describeEditing = ({ cashOutAmount }: EditDudState): Problem => ({
  key: cashOutAmount.gt(0) ? "EDIT_DUD_WARNING" : "EDIT_DUD_NOT_AVAILABLE",
});

/** Whether the player can read at the card itself why it can't be placed. */
const saysWhy = (card: DudCard): boolean =>
  card.selectionsProblem !== undefined ||
  (card.stakeProblem !== undefined && !isStakeUnfinished(card));
