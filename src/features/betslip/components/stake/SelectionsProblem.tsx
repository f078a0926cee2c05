import { translate } from "@/core/localization/translate";
import type { DudCard } from "../../cards/DudCard";
import { canCombine } from "../../cards/validateCardSelections";
import { translateProblem } from "./stakeErrors";
import { WarningLine } from "./WarningLine";

interface Props {
  readonly card: DudCard;
  /** Whether the outcomes are rows of the slip, which can be swiped aside. */
  readonly isInSlip?: boolean;
}

/** Why the card's outcomes can't be bet on, if there is a problem. */
export function SelectionsProblem({ card, isInSlip = false }: Props) {
  const { selectionsProblem: problem, selections } = card;
  const text = problem && translateProblem(problem);
  if (!text) return null;
  const helpsToRemove =
    isInSlip && problem.key === "COUPON.OUTCOMES_CANNOT_BE_COMBINED" && !canCombine(selections);
  const hint = helpsToRemove && translate("COUPON.HOW_TO_DELETE_SELECTION");
  return <WarningLine text={hint ? `${text}\n${hint}` : text} />;
}
