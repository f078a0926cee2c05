/*
 * Offers the sports as chips, and a button that opens a sheet with the other filters. The sports
 * come from the controller's `competitions`, the chosen one from its `filter`. A tap goes to
 * `applyFilter`, which notifies this bar and reloads the results.
 */
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { sportTitle } from "@/features/sport/components/NavigationTabs";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { FilterBar } from "@/ui_kit/choices/FilterBar";
import type { ResultsMatchType } from "../FinishedResultsFilter";
import { listSports } from "../listSports";
import { ResultsController } from "../ResultsController";

/** Shows and changes the sport of the results below, and opens the other filters. */
export function ResultsFilterBar({ matchType }: { readonly matchType: ResultsMatchType }) {
  const controller = useController(ResultsController, matchType);
  const filter = useController(ResultsController, ({ filter }) => filter, matchType);
  const offered = useNotifier(controller.competitions, ({ value }) => value);
  // Adds the chosen sport if it isn't offered, so `find` below has a match even before the
  // competitions are loaded.
  const sports = listSports(offered, filter);
  // `moreCount` is 0 to 2: one each for a period and a competition. Choosing another sport keeps
  // the period but drops the competition, which belongs to the old sport, so a count of 2 falls to
  // 1.
  return (
    <FilterBar
      moreCount={(filter.period ? 1 : 0) + (filter.competitionId === undefined ? 0 : 1)}
      onMore={() => openSheet("ResultsMatchesFilter", { matchType })}
    >
      <ChoiceChipStrip
        items={sports}
        current={sports.find(({ sportId }) => sportId === filter.sportId)}
        labelOf={({ sportId, name }) => sportTitle({ id: sportId, name })}
        keyOf={({ sportId }) => String(sportId)}
        onSelect={({ sportId, name }) =>
          controller.applyFilter({ sportId, sportName: name, period: filter.period })
        }
      />
    </FilterBar>
  );
}
