/*
 * Wraps the content of a row in a swipe area and connects its delete action to the slip. The
 * outcome is identified by its event id, both for the swipe area and for the removal.
 */
import type { ReactNode } from "react";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { SwipeToDelete } from "@/ui_kit/rows/SwipeToDelete";
import { BetslipController } from "../../BetslipController";
import type { BetslipSelection } from "../../BetslipSelection";
import { spokenTitle } from "../selectionTexts";

interface Props {
  readonly selection: BetslipSelection;
  readonly children: ReactNode;
}

/** A swipe removes the outcome from the slip, unless bets are being placed. */
export function RemovableSelection({ selection, children }: Props) {
  const betslip = useController(BetslipController);
  // Placement switches the swipe off through `isEnabled` instead of leaving out the wrapper. The
  // children keep their place in the tree, so their state, such as text typed in a field, survives
  // the start of a placement.
  const isPlacing = useNotifier(betslip.placement, ({ isPlacing }) => isPlacing);
  return (
    <SwipeToDelete
      id={selection.eventId}
      label={translate("COUPON.DELETE_SELECTION", { name: spokenTitle(selection) })}
      testID="SingleDudItemWidget_SlidableAction_Icon_Delete"
      isEnabled={!isPlacing}
      onDelete={() => betslip.removeSelection(selection.eventId)}
    >
      {children}
    </SwipeToDelete>
  );
}
