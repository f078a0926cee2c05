/*
 * Shows a card with a single outcome: the outcome itself, then the parameters of its bet, all
 * inside the swipe area that removes it. The card is looked up by id, and the selected tab decides
 * whether conflicts are marked.
 */
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { BetslipController } from "../../BetslipController";
import { CardParameters } from "../stake/CardParameters";
import { EventDataItemWidget } from "./EventDataItemWidget";
import { RemovableSelection } from "./RemovableSelection";
import { useCard } from "./useCard";

interface Props {
  readonly cardId: string;
  /** Whether the row is on the small sheet for a single bet. */
  readonly isQuick?: boolean;
}

/** A bet on one outcome. */
export function SingleRow({ cardId, isQuick }: Props) {
  const card = useCard(cardId);
  const { cards } = useController(BetslipController);
  // A conflict needs other outcomes to combine with, so `singleTab` hides the mark and the other
  // tabs allow it.
  const hasOthers = useNotifier(cards, ({ tabState }) => tabState.selected.tab !== "singleTab");
  // Only the first outcome of the card is shown. A card that is gone or empty draws nothing.
  const selection = card?.selections[0];
  if (!card || !selection) return null;
  return (
    <RemovableSelection selection={selection}>
      <EventDataItemWidget selection={selection} showsConflict={hasOthers} />
      <CardParameters card={card} isQuick={isQuick} />
      <HairlineDivider />
    </RemovableSelection>
  );
}
