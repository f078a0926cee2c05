import type { DudCard } from "../../cards/DudCard";
import { translateProblem } from "./stakeErrors";
import { WarningLine } from "./WarningLine";

/** Why nobody can bet on what a card holds; nothing while they can. */
export function SelectionsProblem({ card }: { readonly card: DudCard }) {
  const text = card.selectionsProblem && translateProblem(card.selectionsProblem);
  return text ? <WarningLine text={text} /> : null;
}
