import { ScrollView, StyleSheet } from "react-native";
import { openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { FilterBar } from "@/ui_kit/choices/FilterBar";
import {
  defaultTournamentFilter,
  statusLabels,
  type TournamentFilter,
  toggleStatus,
} from "../TournamentFilter";
import { TournamentsController } from "../TournamentsController";
import type { Stage } from "../tournamentCodes";
import { ToggleChips } from "./ToggleChips";

/** Cancelled tournaments have no chip: few look for them. */
const { canceled: _, ...commonStatuses } = statusLabels;

/** A chip for each stage, and the button that opens all filters. */
export function TournamentFilterBar() {
  const controller = useController(TournamentsController);
  const filter = useController(TournamentsController, (all) => all.filter);
  const toggle = (status: Stage) =>
    controller.applyFilter({ ...filter, statuses: toggleStatus(filter.statuses, status) });
  return (
    <FilterBar moreCount={countOthers(filter)} onMore={() => openSheet("TournamentFiltersPage")}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.chips}
      >
        <ToggleChips labels={commonStatuses} chosen={filter.statuses} onToggle={toggle} />
      </ScrollView>
    </FilterBar>
  );
}

/** Counts the filters that differ from the default and have no chip in the bar. */
function countOthers({ statuses, types, ...registration }: TournamentFilter): number {
  const usual = defaultTournamentFilter;
  return [
    statuses.includes("canceled"),
    types.join() !== usual.types.join(),
    registration.registrationStarted !== usual.registrationStarted ||
      registration.registrationFinished !== usual.registrationFinished,
  ].filter(Boolean).length;
}

const styles = StyleSheet.create({
  // Each chip's touch target is 44 high.
  strip: { height: 44, flexGrow: 0 },
  chips: { alignItems: "center", gap: 8, paddingHorizontal: 8 },
});
