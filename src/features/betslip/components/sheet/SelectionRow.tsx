import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { BetslipController } from "../../BetslipController";
import { CounterOfferField } from "../stake/CounterOfferField";
import { EventDataItemWidget } from "./EventDataItemWidget";
import { SwipeToDelete } from "./SwipeToDelete";

interface Props {
  readonly cardId: string;
  readonly eventId: number;
}

/** One outcome of a bet on several. It redraws when its own price moves, whatever the others do. */
export function SelectionRow({ cardId, eventId }: Props) {
  const { cards } = useController(BetslipController);
  const selection = useNotifier(cards, ({ list }) =>
    list.find(({ id }) => id === cardId)?.selections.find((one) => one.eventId === eventId),
  );
  if (!selection) return null;
  return (
    <SwipeToDelete selection={selection}>
      <EventDataItemWidget selection={selection} showsConflict>
        {/* The list uses this row again for other outcomes, but not the field. */}
        <CounterOfferField key={eventId} cardId={cardId} selection={selection} />
      </EventDataItemWidget>
      <HairlineDivider />
    </SwipeToDelete>
  );
}
