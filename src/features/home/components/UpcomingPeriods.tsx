/*
 * Shows the list's periods as chips and passes a tapped one straight back to the list, which alone
 * remembers the choice.
 */
import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";
import { useNotifier } from "@/core/state/useNotifier";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import type { UpcomingEventsController } from "../UpcomingEventsController";

/** How soon the games start. */
export function UpcomingPeriods({ list }: { readonly list: UpcomingEventsController }) {
  const selected = useNotifier(list, ({ selected }) => selected);
  // select is handed over without its object, so it has to work when called on its own.
  return (
    <ChoiceChipStrip
      items={list.periods}
      current={selected}
      labelOf={formatLimitPeriod}
      onSelect={list.select}
      testIdOf={(period) => `TimeFilterListView_${formatLimitPeriod(period)}`}
    />
  );
}
