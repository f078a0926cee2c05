/*
 * Builds the racing page as one list: the next races on top, a bar of tabs, and the rows of the
 * selected tab. The controller holds the selection and tells through `listOf` which subscription
 * feeds it; `racesOfTab` picks the tab's races and `toRows` shapes them into rows of one race or
 * one region. A tap on a tab goes back to the controller, and the new selection runs through the
 * same path. Without rows, `RacesContent` stands in with the state of the list.
 */
import { useCallback, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { isLoadPending } from "@/core/backend/LoadStatus";
import { openPage } from "@/core/navigation/openPage";
import type { ListedGame } from "@/core/sport/compareGames";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { StickyBarList } from "@/ui_kit/lists/StickyBarList";
import { useOpenSections } from "@/ui_kit/rows/useOpenSections";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { groupByRegion } from "../groupRaces";
import { RacingDayController, racesOfTab } from "../RacingDayController";
import { type RacingDayTab, racingTabTitle } from "../racingTabs";
import type { RacingTypeEnum } from "../racingTypes";
import { NextRaceRow } from "./NextRaceRow";
import { RaceRegion } from "./RaceRegion";
import { RacesContent } from "./RacesContent";
import { UpcomingRaces } from "./UpcomingRaces";

/**
 * Defined outside the component, so its identity never changes and `renderItem` needn't depend on
 * it.
 */
const openRace = (gameId: number) => openPage("GamePage", { gameId });

/** The next races as cards, and below them tabs with all races. */
export function RacingDayTabs({ type }: { readonly type: RacingTypeEnum }) {
  const days = useController(RacingDayController, type);
  const tabs = useController(RacingDayController, ({ tabs }) => tabs, type);
  const tab = useController(RacingDayController, ({ selectedTab }) => selectedTab, type) ?? "";
  // The days count as known once there are games, or once loading is no longer pending even
  // without games. Waiting for games alone would leave the bar with one tab if none came.
  const areDaysKnown = useNotifier(
    days.days,
    ({ status, games }) => games.length > 0 || !isLoadPending(status),
  );
  const list = days.listOf(tab);
  const all = useNotifier(list, ({ games }) => games);
  // Filters and groups again only when the tab or the games change, not when a section is opened.
  const rows = useMemo(() => toRows(tab, racesOfTab(tab, all)), [tab, all]);
  // Kept above the rows, so a region stays open when its row is unmounted by scrolling, and also
  // when the tab changes, since its id is the same on each.
  const open = useOpenSections();
  // Also true on "nextOff", where it has no effect because each row there holds a race and is
  // drawn by `NextRaceRow`.
  const isOneDay = tab !== "futureRaces" && tab !== "specials";
  // A list redraws its rows when `renderItem` changes, so whatever a row needs besides its item
  // has to be among the dependencies.
  const renderItem = useCallback(
    ({ item: { races } }: { readonly item: Row }) =>
      tab === "nextOff" && races[0] ? (
        <NextRaceRow race={races[0]} onTap={openRace} />
      ) : (
        <RaceRegion list={list} races={races} isOneDay={isOneDay} open={open} onTap={openRace} />
      ),
    [tab, list, isOneDay, open],
  );
  return (
    <StickyBarList
      top={<UpcomingRaces type={type} />}
      bar={
        <Tabs
          // Only the first tab until the days have loaded: their tabs are inserted after it, and would
          // move the others.
          tabs={areDaysKnown ? tabs : tabs.slice(0, 1)}
          tab={tab}
          onSelected={(tab) => days.selectTab(tab)}
        />
      }
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderItem}
      ListEmptyComponent={
        <View style={styles.nothing}>
          <RacesContent list={list} isEmpty />
        </View>
      }
    />
  );
}

interface Row {
  /**
   * The prefix keeps race 5 and region 5 apart, as "race 5" and "region 5". With bare ids, a
   * change of tab could match a race's row with a region's.
   */
  readonly key: string;
  readonly races: readonly ListedGame[];
}

/** One row for each of the next races. On other tabs, one for each region. */
const toRows = (tab: RacingDayTab, races: readonly ListedGame[]): readonly Row[] =>
  tab === "nextOff"
    ? races.map((race) => ({ key: `race ${race.id}`, races: [race] }))
    : groupByRegion(races).map((races) => ({ key: `region ${races[0]?.region.id}`, races }));

const keyOf = ({ key }: Row) => key;

interface TabsProps {
  readonly tabs: readonly RacingDayTab[];
  readonly tab: RacingDayTab;
  readonly onSelected: (tab: RacingDayTab) => void;
}

/**
 * Translates between the tabs and the positions that `TextTabs` works with. While only the first
 * tab is shown, another selected one has the index -1.
 */
function Tabs({ tabs, tab, onSelected }: TabsProps) {
  const { pageBackground: backgroundColor, divider: borderColor } = useAppTheme();
  return (
    <View style={[styles.tabs, { backgroundColor, borderColor }]}>
      <TextTabs
        tabs={tabs.map((tab) => ({ key: tab, label: racingTabTitle(tab) }))}
        selectedIndex={tabs.indexOf(tab)}
        onSelected={(index) => onSelected(tabs[index] ?? "")}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { minHeight: 49, marginTop: 8, borderBottomWidth: 1 },
  nothing: { paddingVertical: 16 },
});
