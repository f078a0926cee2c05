import type { BetslipContext } from "../BetslipContext";
import type { BetslipSelection } from "../BetslipSelection";
import { applySwitchers } from "../cards/applySwitchers";
import { createCard, type DudCard } from "../cards/DudCard";
import { validateDudCard } from "../cards/validateDudCard";

/** What each quick bet is made with. */
export interface QuickDudAmountState {
  /** As the player typed it. */
  readonly stake: string;
  /** The sport bonus doesn't pay, even where it would do. */
  readonly paysFromMainBalance: boolean;
}

export const noQuickDud: QuickDudAmountState = { stake: "", paysFromMainBalance: false };

const balanceChoice = "targetBalanceSwitcher";

/** The bet that a tap makes; without an outcome, what would be wrong with its stake. */
export function buildQuickDud(
  { stake, paysFromMainBalance: enabled }: QuickDudAmountState,
  context: BetslipContext,
  selections: readonly BetslipSelection[] = [],
): DudCard {
  const chosen = [{ parameterType: balanceChoice, visible: false, enabled } as const];
  const card = { ...createCard("single", selections), stake, switchers: chosen };
  const switchers = applySwitchers(context, card).filter(
    ({ parameterType }) => parameterType === balanceChoice,
  );
  return validateDudCard(context, { ...card, switchers });
}
