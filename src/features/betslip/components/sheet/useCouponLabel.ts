/*
 * Builds the text that sums up the slip on its collapsed bar, following the selections, the
 * combined prices and the editing state, any of which can change it.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "../../BetslipController";
import { dudBuilderGroups, ordinarySelections } from "../../cards/dudBuilderGroups";

/** "Betslip: 3 selections". Outcomes with a combined price count as one. */
export function useCouponLabel(): string {
  const { builder, edited } = useController(BetslipController);
  const isEditing = useNotifier(edited, ({ state }) => state !== undefined);
  const matches = useNotifier(builder, ({ matches }) => matches);
  // Each group adds one, however many outcomes it holds: a group of two plus one ordinary outcome
  // gives 2.
  const count = useController(
    BetslipController,
    ({ selections }) =>
      dudBuilderGroups(selections, matches).size + ordinarySelections(selections, matches).length,
  );
  // Returns only after all hooks have run, since React needs the same hooks in each render.
  if (isEditing) return translate("BETSLIP_BOTTOM_BAR.EDIT_COLLAPSED.LABLE");
  const name = count === 1 ? "LABLE_OF_ONE" : "LABLE";
  return translate(`BETSLIP_BOTTOM_BAR.COLLAPSED.${name}`, { eventCount: `${count}` });
}
