import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "../../BetslipController";
import type { DudCard } from "../../cards/DudCard";

/** One bet of the slip, for the row that shows it. None when it has just gone. */
export function useCard(cardId: string): DudCard | undefined {
  const { cards } = useController(BetslipController);
  return useNotifier(cards, ({ list }) => list.find(({ id }) => id === cardId));
}
