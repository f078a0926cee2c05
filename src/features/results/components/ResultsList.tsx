/*
 * Lists the regions of the chosen sport under a heading, each folding open to competitions that
 * lead to a page of their own. It follows two sources: the controller for the filter, and its
 * `results` for status and regions. A new filter empties the results and loads them again, so the
 * old regions vanish at once. A failed reload can leave older regions in place, and these then get
 * a note that they are outdated.
 */
import { FlashList } from "@shopify/flash-list";
import { View } from "react-native";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { type CalendarPeriod, startOfDay } from "@/core/time/calendarDays";
import { CountedCompetitionRow } from "@/features/sport/components/CountedCompetitionRow";
import { sportTitle } from "@/features/sport/components/NavigationTabs";
import { RegionListSkeleton } from "@/features/sport/components/RegionListSkeleton";
import { RegionMark } from "@/features/sport/components/RegionMark";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { FoldingRow } from "@/ui_kit/rows/FoldingRow";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { useOpenSections } from "@/ui_kit/rows/useOpenSections";
import { PageContent } from "@/ui_kit/states/PageContent";
import { type ResultsMatchType, testNameOf } from "../FinishedResultsFilter";
import type { ResultsRegionModel } from "../parseResultGames";
import { ResultsController } from "../ResultsController";
import { ResultsHeader } from "./ResultsHeader";

/** The regions with results in the chosen sport. Each opens to its competitions. */
export function ResultsList({ matchType }: { readonly matchType: ResultsMatchType }) {
  const controller = useController(ResultsController, matchType);
  const { results } = controller;
  const filter = useController(ResultsController, ({ filter }) => filter, matchType);
  // `results` notifies by itself, apart from the controller, so its status and value are each
  // followed here.
  const status = useNotifier(results, ({ status }) => status);
  const regions = useNotifier(results, ({ value }) => value);
  // Regions are remembered by id, not by position, so a reload that reorders them doesn't open
  // others.
  const open = useOpenSections();
  const testName = testNameOf(matchType);
  const title = sportTitle({ id: filter.sportId, name: filter.sportName });
  // Also reloads the filter's sports and competitions, which may have failed to load, too.
  const retry = () => controller.load();
  // Passes ids instead of the games, so the route stays small and the page has to find the games
  // by them.
  const openCompetition = (competitionId: number) =>
    openPage("CompetitionResultsPage", { matchType, competitionId });
  // The two counts differ: a region's is the number of its competitions, a competition's the
  // number of its games.
  const renderRegion = ({ item }: { readonly item: ResultsRegionModel }) => {
    const { regionId, regionName, regionAlias, competitions } = item;
    return (
      <View testID={`${testName}_ExpansionItem_${regionName}`}>
        <FoldingRow
          title={regionName}
          mark={<RegionMark alias={regionAlias} />}
          count={competitions.length}
          isOpen={open.has(regionId)}
          onToggled={() => open.toggle(regionId)}
        >
          {competitions.map(({ competitionId, competitionName, games }) => (
            <CountedCompetitionRow
              key={competitionId}
              name={competitionName}
              count={games.length}
              onTap={() => openCompetition(competitionId)}
            />
          ))}
        </FoldingRow>
        <HairlineDivider />
      </View>
    );
  };
  // The note and `PageContent` split the failures: with older regions the note appears above them,
  // and without any the error is left to `PageContent`. Both retry in the same way. `extraData` is
  // needed because which regions are open isn't part of `data`; without it the list wouldn't know
  // to render its rows again after a toggle. Live scores have no days, hence no note in their
  // heading.
  return (
    <>
      <ResultsHeader
        sportId={filter.sportId}
        title={title}
        testID={`${testName}_sportName_${title}`}
        note={matchType === "finished" ? describeDays(filter.period) : undefined}
      />
      {status === "error" && regions.length > 0 && (
        <SectionNote text={translate("RESULTS_MATCHES.OUTDATED")} onRetry={retry} />
      )}
      <PageContent
        status={status}
        isEmpty={regions.length === 0}
        skeleton={<RegionListSkeleton />}
        empty={{
          drawing: "magnifier",
          title: translate("RESULTS_MATCHES.EMPTY_STATE.TITLE"),
          text: translate(`RESULTS_MATCHES.EMPTY_STATE.${matchType.toUpperCase()}`),
        }}
        errorTitle={translate("RESULTS_MATCHES.ERROR")}
        onRetry={retry}
      >
        <FlashList
          data={regions}
          extraData={open}
          keyExtractor={keyOf}
          renderItem={renderRegion}
          CellRendererComponent={ListCell}
        />
      </PageContent>
    </>
  );
}

/**
 * Outside the component, so the list gets the same function on each render. Ids are numbers, but
 * list keys must be texts.
 */
const keyOf = ({ regionId }: ResultsRegionModel) => String(regionId);

/**
 * Words for the days in the heading. A filter without a period stands for today.
 */
function describeDays(period: CalendarPeriod | undefined): string {
  if (!period) return translate("RESULTS_MATCHES.TODAY");
  // The period holds calendar days as texts such as "2026-03-01"; `startOfDay` turns each into a
  // local date for the formatter.
  const [start, end] = [period.start, period.end].map((day) =>
    dateFormatPattern(startOfDay(day), "dayMonthFull"),
  );
  // A period of one day shows that day once instead of a range from it to itself.
  return start === end ? `${start}` : `${start} – ${end}`;
}
