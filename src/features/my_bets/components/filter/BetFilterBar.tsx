/*
 * Turns the filter of MyBetsController into a row of chips and writes the player's choice back to
 * it. The controller has no filter at all for the default, so reading fills in the default and
 * writing removes it again. Choices that no chip can show are counted on the button that opens the
 * full filter.
 */
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { FilterBar } from "@/ui_kit/choices/FilterBar";
import { countOtherChoices, isDefaultFilter } from "../../filter/compareFilters";
import {
  type DudResultFilterOption,
  defaultDudHistoryFilter,
  dudResultFilterOptions,
} from "../../filter/DudHistoryFilter";
import { MyBetsController } from "../../MyBetsController";

/** All, open, won, lost, and cashed out. */
const usualOutcomes: readonly (number | undefined)[] = [undefined, 0, 3, 1, 5];

/** Chips for the most common filters, and a button for all others. */
export function BetFilterBar() {
  const myBets = useController(MyBetsController);
  const filter = useController(MyBetsController, (it) => it.filter) ?? defaultDudHistoryFilter;
  const results = dudResultFilterOptions().filter(
    ({ outcome, gifts }) => !gifts && usualOutcomes.includes(outcome),
  );
  // Compares by identity, so the filter must hold the same option object as the list. A result
  // outside the chips adds one to the count: with two other choices, the button shows 3.
  const isUsual = results.includes(filter.result);
  const select = (result: DudResultFilterOption) => {
    // Changes only the result; the filter's other choices stay.
    const next = { ...filter, result };
    myBets.applyFilter(isDefaultFilter(next) ? undefined : next);
  };
  return (
    <FilterBar
      moreCount={countOtherChoices(filter) + (isUsual ? 0 : 1)}
      onMore={() => openSheet("MyBetsFilter")}
    >
      <ChoiceChipStrip
        items={results}
        current={filter.result}
        labelOf={({ label }) => translate(label)}
        onSelect={select}
      />
    </FilterBar>
  );
}
