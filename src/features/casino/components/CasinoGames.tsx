import type { ListRenderItemInfo } from "@shopify/flash-list";
import { type ReactNode, useCallback, useEffect } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { useIsNarrowScreen } from "@/ui_kit/frames/useIsNarrowScreen";
import { StickyBarList } from "@/ui_kit/lists/StickyBarList";
import { useKeptPlace } from "@/ui_kit/lists/useKeptPlace";
import { GameTileRow } from "@/ui_kit/skeletons/casinoSkeletons";
import { ListEnd } from "@/ui_kit/states/ListEnd";
import { PageContent } from "@/ui_kit/states/PageContent";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import type { CasinoGamePages } from "../catalog/CasinoGamePages";
import { CasinoGameTile } from "./CasinoGameTile";
import { columnPadding, tileHeight } from "./gridMeasures";

interface Props {
  readonly pages: CasinoGamePages;
  /** Names the list, for the statistics. */
  readonly place: string;
  /** Under this name the list opens again where the player left it. */
  readonly name?: string;
  /** Scrolls away with the games. */
  readonly top?: ReactNode;
  /** Follows the top, and stays in sight when that is gone. */
  readonly bar?: ReactNode;
}

/** So many screens before its end the list grows: nobody scrolls faster than an answer comes. */
const screensAhead = 2;

/** A grid of casino games that grows before the player sees its end. */
export function CasinoGames({ pages, place, name, top, bar }: Props) {
  const games = useNotifier(pages, (pages) => pages.games);
  const status = useNotifier(pages, (pages) => pages.status);
  const columns = useIsNarrowScreen() ? 2 : 4;
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const kept = useKeptPlace(name, games, keyOf);
  useEffect(() => pages.start(), [pages]);

  const cellHeight = tileHeight(width, columns) + 8;
  const renderItem = useCallback(
    ({ item, index }: ListRenderItemInfo<CasinoGame>) => (
      <View style={[styles.cell, { height: cellHeight }, columnPadding(index, columns)]}>
        <CasinoGameTile game={item} place={place} />
      </View>
    ),
    [place, columns, cellHeight],
  );
  return (
    <StickyBarList
      {...kept}
      key={columns}
      top={top}
      bar={bar}
      data={games}
      numColumns={columns}
      keyExtractor={keyOf}
      renderItem={renderItem}
      drawDistance={height * screensAhead}
      onEndReached={pages.loadMore}
      onEndReachedThreshold={screensAhead}
      contentContainerStyle={{ paddingBottom: bottom + 8 }}
      ListEmptyComponent={
        <PageContent
          status={status}
          isEmpty
          skeleton={<GamesSkeleton rows={6} />}
          empty={{
            drawing: "magnifier",
            title: translate("CASINO.NO_RESULTS_ERROR.TITLE"),
            text: translate("CASINO.NO_RESULTS_ERROR.SUBTITLE"),
          }}
          errorTitle={translate("CASINO.GAMES.ERROR")}
          onRetry={pages.loadMore}
        >
          {undefined}
        </PageContent>
      }
      ListFooterComponent={
        games.length > 0 ? (
          <ListEnd
            status={status}
            skeleton={<GamesSkeleton rows={1} />}
            errorText={translate("CASINO.GAMES.MORE_ERROR")}
            onRetry={pages.loadMore}
          />
        ) : undefined
      }
    />
  );
}

function GamesSkeleton({ rows }: { readonly rows: number }) {
  return (
    <ShimmerGroup style={styles.skeleton}>
      {Array.from({ length: rows }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike.
        <GameTileRow key={row} />
      ))}
    </ShimmerGroup>
  );
}

const keyOf = ({ id }: CasinoGame) => id;

const styles = StyleSheet.create({
  cell: { paddingBottom: 8 },
  skeleton: { gap: 8, paddingTop: 8 },
});
