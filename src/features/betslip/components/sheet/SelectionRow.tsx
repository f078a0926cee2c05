import { memo } from "react";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { BetslipController } from "../../BetslipController";
import type { BetslipSelection } from "../../BetslipSelection";
import { CounterOfferField } from "../stake/CounterOfferField";
import { EventDataItemWidget } from "./EventDataItemWidget";
import { RemovableSelection } from "./RemovableSelection";
import { isSameExceptPrices } from "./useCurrentSelection";

interface Props {
  readonly cardId: string;
  readonly eventId: number;
}

/** One outcome of a bet on several. Only this row re-renders when its price changes. */
export function SelectionRow({ cardId, eventId }: Props) {
  const { cards } = useController(BetslipController);
  const selection = useNotifier(cards, ({ list }) =>
    list.find(({ id }) => id === cardId)?.selections.find((one) => one.eventId === eventId),
  );
  return selection ? <Row cardId={cardId} selection={selection} /> : null;
}

interface RowProps {
  readonly cardId: string;
  readonly selection: BetslipSelection;
}

const Row = memo(
  ({ cardId, selection }: RowProps) => (
    <RemovableSelection selection={selection}>
      <EventDataItemWidget selection={selection} showsConflict>
        {/* Lists recycle this row for other outcomes. The `key` gives each of them a field of its own. */}
        <CounterOfferField key={selection.eventId} cardId={cardId} selection={selection} />
      </EventDataItemWidget>
      <HairlineDivider />
    </RemovableSelection>
  ),
  (one, other) => one.cardId === other.cardId && isSameExceptPrices(one.selection, other.selection),
);
