/*
 * Shows the upcoming games under a strip of time filters. The selected filter, held by the
 * controller of the given mode, decides what stands below: the highlights, or a tab for each sport
 * with its regions. A tap on a chip changes the filter in the controller, and the parts that read
 * it render again. The parts share no state except through that controller, so they must be given
 * the same mode.
 */
import { useCallback, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { ChoiceChipStrip } from "@/ui_kit/choices/ChoiceChipStrip";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { PageContent } from "@/ui_kit/states/PageContent";
import { PrematchHighlights } from "../featured/components/PrematchHighlights";
import type { SportListMode } from "../lists/liveRequests";
import { type PrematchSport, PrematchSportsController } from "../lists/PrematchSportsController";
import { allTimes, highlights, type PrematchTimeFilter } from "../lists/PrematchTimeFilter";
import { NavigationTabs } from "./NavigationTabs";
import { noGames } from "./noGames";
import { PrematchRegions } from "./PrematchRegions";
import { RegionListSkeleton } from "./RegionListSkeleton";
import { SportTabsSkeleton } from "./SportTabsSkeleton";
import { useFilteredOut } from "./useFilteredOut";
import { useListKind } from "./useListKind";

interface Props {
  /**
   * Picks the controller's instance, so sports and e-sports keep their own filter, tab and status.
   */
  readonly mode: SportListMode;
}

/**
 * The upcoming games: a filter for their start, and a tab for each sport with its regions and
 * competitions.
 */
export function PrematchGamesList({ mode }: Props) {
  const prematch = useController(PrematchSportsController, mode);
  // Reduced to a boolean, because a change from one time to another keeps the same branch below.
  const isMenu = useController(
    PrematchSportsController,
    ({ selectedFilter }) => selectedFilter !== highlights,
    mode,
  );
  useListKind(mode, "prematch");

  // The menu was preloaded at start-up. If that failed, it's loaded again when the page opens.
  useEffect(() => {
    // The status is read once per controller and isn't a dependency. If the reload fails too, it
    // isn't repeated in a loop; the player can retry by hand.
    if (prematch.status === "error") prematch.reload();
  }, [prematch]);

  // The strip stands outside the condition, since it's also the way back from the highlights.
  return (
    <View style={{ flex: 1 }}>
      <PreMatchFilterWidget mode={mode} />
      {isMenu ? (
        <DeferredMount isUrgent>
          <PrematchSports mode={mode} />
        </DeferredMount>
      ) : (
        <PrematchHighlights />
      )}
    </View>
  );
}

const titleOf = ({ titleKey }: PrematchTimeFilter) => translate(titleKey);
/**
 * The id contains the translated title, so it changes with the language.
 */
const testIdOf = (filter: PrematchTimeFilter, isSelected: boolean) =>
  `PreMatchFilterWidget_buildCell_${titleOf(filter)}_(isSelected=${isSelected})`;

function PreMatchFilterWidget({ mode }: Props) {
  // `selectTimeFilter` is handed over as a bare reference, so it must work without being called on
  // the controller. The same holds for `selectSport` and `togglePinnedSport` below.
  const prematch = useController(PrematchSportsController, mode);
  const selected = useController(PrematchSportsController, (menu) => menu.selectedFilter, mode);
  return (
    <View style={styles.filters}>
      <ChoiceChipStrip
        items={prematch.timeFilters}
        current={selected}
        labelOf={titleOf}
        testIdOf={testIdOf}
        onSelect={prematch.selectTimeFilter}
      />
    </View>
  );
}

function PrematchSports({ mode }: Props) {
  const prematch = useController(PrematchSportsController, mode);
  const status = useController(PrematchSportsController, (menu) => menu.status, mode);
  const sports = useController(PrematchSportsController, (menu) => menu.sports, mode);
  const selected = useController(PrematchSportsController, (menu) => menu.selectedSportId, mode);
  // Tells an empty list for all times from one that a narrower time has emptied, as the two get
  // different texts.
  const hasAllTimes = useController(
    PrematchSportsController,
    ({ selectedFilter }) => selectedFilter === allTimes,
    mode,
  );
  // If this gives a message, it replaces the general one about missing games.
  const filteredOut = useFilteredOut(mode, "prematch");
  const advice = hasAllTimes
    ? "COMPETITION.REGIONS_COMPETITIONS_LIST.EMPTY"
    : "SPORT.PRE_MATCH.EMPTY_TEXT";
  // Kept the same between renders, so that the tabs don't get a new page renderer with each change
  // of status or selection.
  const renderPage = useCallback(
    (sport: PrematchSport) => <PrematchRegions mode={mode} sport={sport} />,
    [mode],
  );
  // An error can be shown in two ways: as the whole page, with the title and retry given here, or
  // as a note above the tabs when the content is rendered despite the error. Both retry with the
  // same reload.
  return (
    <PageContent
      status={status}
      isEmpty={sports.length === 0}
      skeleton={
        <SportTabsSkeleton>
          <RegionListSkeleton />
        </SportTabsSkeleton>
      }
      empty={{
        ...(filteredOut ?? noGames(translate(advice))),
        testID: "Prematch_EmptyGameList",
      }}
      errorTitle={translate("SPORT.ERROR")}
      onRetry={() => prematch.reload()}
    >
      {status === "error" && (
        <SectionNote text={translate("SPORT.ERROR")} onRetry={() => prematch.reload()} />
      )}
      <NavigationTabs
        sports={sports}
        selectedSportId={selected}
        onSelected={prematch.selectSport}
        onPinTap={prematch.togglePinnedSport}
        renderPage={renderPage}
      />
    </PageContent>
  );
}

const styles = StyleSheet.create({ filters: { height: 48, justifyContent: "center" } });
