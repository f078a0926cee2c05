import { useExclusion } from "@/core/feedback/useExclusion";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "../../BetslipController";
import { findMissing } from "./findMissing";
import { translateProblem } from "./stakeErrors";
import { WarningLine } from "./WarningLine";

/** Why the button doesn't place the bets yet. */
export function MissingLine() {
  const { cards, edited } = useController(BetslipController);
  const isLoggedIn = useController(BetslipController, ({ context }) => context.isLoggedIn);
  const exclusion = useExclusion();
  const editedBet = useNotifier(edited, ({ state }) => state);
  const text = useNotifier(cards, ({ list, problem }) => {
    const missing = findMissing({ cards: list, problem, isLoggedIn, edited: editedBet });
    return missing && translateProblem(missing);
  });
  // Who has shut themselves out reads so in place of the button.
  return text && (isLoggedIn || !exclusion) ? <WarningLine text={text} /> : null;
}
