/*
 * Combines the carousel, the pools and the searchable grid of games on one page. A swipe stores
 * the id of the new jackpot; its games key is looked up and handed to the games controller, whose
 * result fills the grid. The search text also lives in that controller, so the field and the grid
 * read the same state.
 */
import { useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SearchTextField } from "@/ui_kit/fields/SearchTextField";
import { SearchedText } from "@/ui_kit/text/SearchedText";
import { GameGrid } from "../../components/GameGrid";
import { useGameCells } from "../../components/useGameCells";
import { JackpotController } from "../JackpotController";
import { JackpotGamesController } from "../JackpotGamesController";
import { JackpotPager } from "./JackpotPager";
import { JackpotPools } from "./JackpotPools";
import { WatchedJackpots } from "./WatchedJackpots";

interface Props {
  /** Must not be empty. */
  readonly ids: readonly string[];
  readonly startId?: string;
}

/** A carousel of jackpots, above the games that feed the one shown. */
export function JackpotsView({ ids, startId }: Props) {
  const { pageBackground: backgroundColor } = useAppTheme();
  // Stores the shown jackpot's id, not its index: jackpots before it come and go.
  const [shownId = "", setShownId] = useState(startId);
  // Falls back to the first jackpot while the stored one is missing. With 7, 9, 11 and 9 shown,
  // losing 7 keeps 9, but losing 9 shows 7. The stored id isn't overwritten, so 9 is shown again
  // if it returns.
  const id = ids.includes(shownId) ? shownId : (ids[0] ?? "");
  // Selects just the key, a string, so new amounts alone don't change it. It's empty if the
  // jackpot is gone.
  const gamesKey = useController(
    JackpotController,
    ({ mergedPools }) => mergedPools.get(id)?.gamesKey ?? "",
  );
  const games = usePageController(JackpotGamesController, () => undefined);
  // Runs again only for another controller or key. Selecting on each render would start the
  // selection anew with every update.
  useEffect(() => games.selectJackpot(gamesKey), [games, gamesKey]);
  const shown = useNotifier(games, ({ shown }) => shown);
  const isSearching = useNotifier(games, ({ isSearching }) => isSearching);
  const text = useNotifier(games, ({ searchQuery }) => searchQuery);

  const cells = useGameCells(shown);
  // Memoized so that typing in the search field doesn't render the carousel and the pools again.
  // The key on JackpotPools remounts it for another jackpot, because its open pool is set from the
  // first pool only on mounting.
  const top = useMemo(
    () => (
      <WatchedJackpots>
        <JackpotPager ids={ids} startId={startId} onChanged={(index) => setShownId(ids[index])} />
        <JackpotPools key={id} id={id} />
      </WatchedJackpots>
    ),
    [ids, startId, id],
  );
  const bar = (
    <View style={[styles.field, { backgroundColor }]}>
      <SearchTextField
        value={text}
        onChanged={games.search}
        hint={translate("SEARCH.HINT_TEXT")}
        testID="JackpotGamesGrid_CustomTextField_SEARCH"
      />
    </View>
  );
  // The search text is passed on without outer spaces, and only while a search is active;
  // otherwise it's empty.
  return (
    <SearchedText value={isSearching ? text.trim() : ""}>
      <GameGrid
        {...cells}
        place=""
        tab={`${gamesKey} ${isSearching}`}
        top={top}
        bar={bar}
        testID={`JackpotGamesGrid_${id}`}
      />
    </SearchedText>
  );
}

const styles = StyleSheet.create({ field: { padding: 8, paddingBottom: 0 } });
