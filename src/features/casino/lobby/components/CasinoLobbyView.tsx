/*
 * Shows a lobby in one grid, which holds either preview rows or the games of the selected tab. The
 * lobby's controller owns the status, the categories and the selection; the view reads them
 * through hooks and sends swipes, visible rows and retries back to it. Loading is tied to
 * visibility: the view watches the controller while it's shown, and the controller's queue then
 * picks the lists to load. Rows are built from the categories, but rendered in steps, with
 * placeholders after the last finished one.
 */
import { type ReactElement, useCallback, useEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import { translate } from "@/core/localization/translate";
import type { CasinoLobby } from "@/core/navigation/pages";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { currentUserId } from "@/core/session/currentUserId";
import { combineDisposers } from "@/core/state/combineDisposers";
import { useController } from "@/core/state/useController";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { useRenderedCount } from "@/ui_kit/lists/useRenderedCount";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { PageContent } from "@/ui_kit/states/PageContent";
import { noTabSwipe, useTabSwipe } from "@/ui_kit/tabs/useTabSwipe";
import { GameGrid } from "../../components/GameGrid";
import type { GridRow } from "../../components/gridRows";
import { noCasinoGames } from "../../components/noCasinoGames";
import { useGameCells } from "../../components/useGameCells";
import { RecentCasinoGamesController } from "../../recommended/RecentCasinoGamesController";
import { type CasinoCategory, hasRow, isLobbyTab } from "../CasinoCategory";
import { CategoryBar } from "./CategoryBar";
import { CategoryRow } from "./CategoryRow";
import { LobbyTop } from "./LobbyTop";
import { lobbyRows, sectionsOf } from "./lobbySections";
import { lobbyTypes } from "./lobbyTypes";
import { PreviewSkeleton } from "./PreviewSkeleton";

interface Props {
  readonly lobby: CasinoLobby;
}

/**
 * The live casino has no test ids, so readers of `testIDs` have to allow for undefined.
 */
const names = {
  slots: {
    place: "CASINO_SLOTS_GAMES_WIDGET",
    event: "slots",
    metaEvent: "Casino_PageView",
    testIDs: {
      view: "CasinoSlotsConsumerWidget_Consumer",
      list: "CasinoSlotsTabBar_NestedScrollView",
    },
  },
  live: {
    place: "CASINO_LIVE_GAMES_WIDGET",
    event: "live_casino",
    metaEvent: "LiveCasino_PageView",
    testIDs: undefined,
  },
};

/** The slots or the live casino: a preview of each category, or the games of one. */
export function CasinoLobbyView({ lobby }: Props) {
  const type = lobbyTypes[lobby];
  const controller = useController(type);
  const status = useController(type, ({ status }) => status);
  const categories = useController(type, ({ categories }) => categories);
  const selected = useController(type, ({ selected }) => selected);
  const { recentGames } = useController(RecentCasinoGamesController, lobby);
  const { place, event, metaEvent, testIDs } = names[lobby];

  const visibility = useViewVisibility();
  useEffect(() => {
    const show = () => {
      logAnalyticsEvent(`casino_screen_view_${event}`, { user_id: currentUserId() });
      logMetaAppEvent(metaEvent);
      // Loads the recent games even before their row renders. Otherwise the row would first take space
      // for players who have none, then vanish and move the rows below.
      return combineDisposers(controller.watch(), recentGames.watch());
    };
    // The effect returns the result as its cleanup, and `show` returns a disposer for both
    // watches. If the controller's watch weren't disposed, its count of watchers would stay above
    // zero and a hidden lobby would go on loading.
    return visibility.whileShown(show);
  }, [controller, recentGames, visibility, event, metaEvent]);

  const swipe = useTabSwipe(
    useCallback(
      (step) => {
        // Reads the controller instead of rendered values, so the callback stays the same when
        // tabs change. `in` rejects both ends: with 6 tabs, a step of 1 from index 5 gives 6, and
        // a step of -1 from index 0 gives -1; neither is an index of the list.
        const next = controller.categories.indexOf(controller.selected) + step;
        if (next in controller.categories) controller.selectTab(next);
      },
      [controller],
    ),
  );

  // Before the categories load, `selected` is the tab of all games. The check for an empty list
  // comes first, so that the skeleton or error of the lobby shows instead of that tab's grid.
  const showsRows = categories.length === 0 || isLobbyTab(selected);
  // React needs the same hooks in each render, so this one also runs for the preview rows and gets
  // a flag instead of being skipped.
  const games = useGameCells(controller.pagesOf(selected), !showsRows);
  const rows = useMemo(() => makeRows(lobby, categories), [lobby, categories]);
  // Sections above the categories may turn out empty, and a placeholder for them would make the page
  // jump. So they render at once.
  const rowCount = useRenderedCount(rows.length, sectionsOf(lobbyRows, lobby).length, 2);
  // With 20 rows and a `rowCount` of 7, the first 7 are real, the next 4 are placeholders and the
  // other 9 are left out. A placeholder keeps the id and kind of its row, so the real content
  // later takes its place under the same id.
  const renderedRows = useMemo(
    () => [
      ...rows.slice(0, rowCount),
      ...rows.slice(rowCount, rowCount + seenRows).map((row) => ({ ...row, content: rowToCome })),
    ],
    [rows, rowCount],
  );
  // The memoized element stays identical while rows are added, so React can skip the top when only
  // the grid's cells change.
  const top = useMemo(() => spare(<LobbyTop lobby={lobby} />), [lobby]);
  const bar = useMemo(() => spare(<CategoryBar lobby={lobby} />), [lobby]);
  // The rows of categories use the categories' ids, which is what lets `see` match visible rows to
  // lists. It ignores ids that belong to no category.
  const grid = showsRows
    ? {
        cells: renderedRows,
        screensAhead: 1,
        onRowsSeen: controller.see,
        empty: (
          <PageContent
            status={status}
            isEmpty
            skeleton={<DeferredMount>{rowsToCome}</DeferredMount>}
            empty={noCasinoGames()}
            errorTitle={translate("CASINO.GAMES.ERROR")}
            onRetry={controller.load}
          >
            {undefined}
          </PageContent>
        ),
      }
    : games;
  return (
    <View {...swipe} testID={testIDs?.view} style={styles.lobby}>
      <GameGrid
        {...grid}
        place={place}
        tab={selected.id}
        top={top}
        bar={bar}
        testID={testIDs?.list}
      />
    </View>
  );
}

/** Wraps content that handles swipes itself, such as banners: a swipe on it doesn't change the tab. */
const spare = (content: ReactElement) => <View {...noTabSwipe}>{content}</View>;

function makeRows(lobby: CasinoLobby, categories: readonly CasinoCategory[]): readonly GridRow[] {
  const ofCategories = categories.filter(hasRow).map((category) => ({
    id: category.id,
    kind: "category",
    content: <CategoryRow lobby={lobby} category={category} />,
  }));
  // Without categories the sections are left out too. The grid then has no cells, and its `empty`
  // content can show loading, an error or the lack of games.
  if (ofCategories.length === 0) return ofCategories;
  const others = sectionsOf(lobbyRows, lobby).map(({ id, Section }) => ({
    id,
    kind: id,
    content: spare(<Section lobby={lobby} />),
  }));
  // The sections have to come first: the count of rows to render at once is the number of
  // sections, and it's taken from the start of this list.
  return [...others, ...ofCategories];
}

/** Rows that fit on a phone's screen, below the top. */
const seenRows = 4;

/** A constant element, so that it doesn't re-render with each new row. */
const rowToCome = <PreviewSkeleton hasTitle />;

const rowsToCome = repeat(seenRows, () => rowToCome);

const styles = StyleSheet.create({ lobby: { flex: 1 } });
