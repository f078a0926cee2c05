import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "../../BetslipController";
import type { DudCard } from "../../cards/DudCard";

/** The card for a row of the slip; `undefined` if it has just been removed. */
export function useCard(cardId: string): DudCard | undefined {
  const { cards } = useController(BetslipController);
  return useNotifier(cards, ({ list }) => list.find(({ id }) => id === cardId));
}
