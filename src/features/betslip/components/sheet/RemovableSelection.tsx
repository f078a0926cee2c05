import type { ReactNode } from "react";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { SwipeToDelete } from "@/ui_kit/rows/SwipeToDelete";
import { BetslipController } from "../../BetslipController";
import type { BetslipSelection } from "../../BetslipSelection";
import { selectionTitle } from "../selectionTexts";

interface Props {
  readonly selection: BetslipSelection;
  readonly children: ReactNode;
}

/** A swipe removes the outcome from the slip. */
export function RemovableSelection({ selection, children }: Props) {
  const betslip = useController(BetslipController);
  return (
    <SwipeToDelete
      id={selection.eventId}
      label={translate("COUPON.DELETE_SELECTION", { name: selectionTitle(selection) })}
      testID="SingleDudItemWidget_SlidableAction_Icon_Delete"
      onDelete={() => betslip.removeSelection(selection.eventId)}
    >
      {children}
    </SwipeToDelete>
  );
}
