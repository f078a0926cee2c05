/*
 * Lets the player choose the period of the upcoming games; the choice lives in the controller, not
 * here.
 */
import { memo } from "react";
import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";
import { useNotifier } from "@/core/state/useNotifier";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import type { UpcomingEventsController } from "../UpcomingEventsController";

interface Props {
  readonly list: UpcomingEventsController;
}

/** Chips for the period in which the games start. */
export const UpcomingPeriods = memo(function UpcomingPeriods({ list }: Props) {
  // `memo` skips renders as long as `list` is the same object, so without this subscription the
  // chips would go on marking the old period.
  const selected = useNotifier(list, ({ selected }) => selected);
  return (
    <ChoiceChipStrip
      items={list.periods}
      current={selected}
      labelOf={formatLimitPeriod}
      onSelect={list.select}
      testIdOf={(period) => `TimeFilterListView_${formatLimitPeriod(period)}`}
    />
  );
});
