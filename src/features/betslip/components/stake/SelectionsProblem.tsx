import type { DudCard } from "../../cards/DudCard";
import { translateProblem } from "./stakeErrors";
import { WarningLine } from "./WarningLine";

/** Why the card's outcomes can't be bet on, if there is a problem. */
export function SelectionsProblem({ card }: { readonly card: DudCard }) {
  const text = card.selectionsProblem && translateProblem(card.selectionsProblem);
  return text ? <WarningLine text={text} /> : null;
}
