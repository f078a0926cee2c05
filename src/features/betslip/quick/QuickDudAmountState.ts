import type { BetslipContext } from "../BetslipContext";
import type { BetslipSelection } from "../BetslipSelection";
import { applySwitchers } from "../cards/applySwitchers";
import { createCard, type DudCard } from "../cards/DudCard";
import { validateDudCard } from "../cards/validateDudCard";

/** The settings for all quick bets. */
export interface QuickDudAmountState {
  /** As the player typed it. */
  readonly stake: string;
  /** Pays from the main balance, even if the sport bonus would be enough. */
  readonly paysFromMainBalance: boolean;
}

export const noQuickDud: QuickDudAmountState = { stake: "", paysFromMainBalance: false };

const balanceChoice = "targetBalanceSwitcher";

/** The bet that a tap places. Without `selections`, it serves to check the stake. */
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
