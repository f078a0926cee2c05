/*
 * Turns a paged list of games into what a grid needs: its cells, its scroll callbacks, and the
 * elements for an empty list and for the end of a filled one. Games and status are read from
 * `pages` by subscription, so a change in either renders the hook's component again. Scrolling
 * near the end and both retry buttons lead to the same `loadMore`.
 */
import { useEffect } from "react";
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { GameTileRow } from "@/ui_kit/skeletons/casinoSkeletons";
import { ListEnd } from "@/ui_kit/states/ListEnd";
import { PageContent } from "@/ui_kit/states/PageContent";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import type { CasinoGamePages } from "../catalog/CasinoGamePages";
import { noCasinoGames } from "./noCasinoGames";

/** The props of a `GameGrid` for a paged list: its games, or the reason why there are none. */
export function useGameCells(pages: CasinoGamePages, isShown = true) {
  const games = useNotifier(pages, (pages) => pages.games);
  const status = useNotifier(pages, (pages) => pages.status);
  // A list that isn't shown yet requests nothing from here. `start` runs again whenever the list
  // is hidden and shown again, so it has to bear repeated calls.
  useEffect(() => {
    if (isShown) pages.start();
  }, [pages, isShown]);
  // `see` and `loadMore` are handed over without their object, so they must stay bound to it in
  // `CasinoGamePages`. `end` is left out while there are no games, because `empty` already shows
  // the loading state or the error then.
  return {
    cells: games,
    onRowsSeen: pages.see,
    onEndNear: pages.loadMore,
    empty: (
      <PageContent
        status={status}
        isEmpty
        skeleton={<GamesSkeleton rows={6} />}
        empty={noCasinoGames()}
        errorTitle={translate("CASINO.GAMES.ERROR")}
        onRetry={pages.loadMore}
      >
        {undefined}
      </PageContent>
    ),
    end:
      games.length > 0 ? (
        <ListEnd
          status={status}
          skeleton={<GamesSkeleton rows={1} />}
          errorText={translate("CASINO.GAMES.MORE_ERROR")}
          onRetry={pages.loadMore}
        />
      ) : undefined,
  };
}

/**
 * Six rows stand in for a first page, a single one for the next page below games that are already
 * there.
 */
export function GamesSkeleton({ rows }: { readonly rows: number }) {
  return (
    <ShimmerGroup style={styles.skeleton}>
      {Array.from({ length: rows }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike.
        <GameTileRow key={row} />
      ))}
    </ShimmerGroup>
  );
}

const styles = StyleSheet.create({ skeleton: { gap: 8, paddingTop: 8 } });
