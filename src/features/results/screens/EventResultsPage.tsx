/*
 * Shows a game's score above the list of its winning outcomes, which come from two sources. The
 * game is looked up in the results that the controller of this match type holds, while the
 * outcomes belong to a page controller that is opened with the game's id. Neither waits for the
 * other: the header and the score row are left out as long as the game isn't found, and the
 * outcomes can appear without them. Which markets are folded is state of this page alone.
 */
import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { allOpen, isOpen, toggleSection } from "@/features/sport/lists/Folding";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { PageContent } from "@/ui_kit/states/PageContent";
import { EventResultsSkeleton } from "../components/EventResultsSkeleton";
import { ResultGameRow } from "../components/ResultGameRow";
import { ResultLine } from "../components/ResultLine";
import { ResultsHeader } from "../components/ResultsHeader";
import { ResultsTitle } from "../components/ResultsTitle";
import { EventResultsController } from "../EventResultsController";
import type { EventResultLine } from "../parseEventResultLines";
import type { ResultsRegionModel } from "../parseResultGames";
import { ResultsController } from "../ResultsController";

/** How one game ended, and what won. */
export function EventResultsPage({ arguments: place }: PageProps<"EventResultsPage">) {
  const { matchType, gameId } = place;
  const { results } = useController(ResultsController, matchType);
  // Gives the stored model itself, not a copy, so its identity changes only when the results do.
  const game = useNotifier(results, ({ value }) => findGame(value, gameId));
  const { lines } = usePageController(EventResultsController, (page) => page.open(gameId));
  const status = useNotifier(lines, ({ status }) => status);
  const found = useNotifier(lines, ({ value }) => value);
  // Sections are told apart by market name. That works because the parser merges markets of the
  // same name, so a name occurs once in the list and can also serve as the row's key.
  const [folding, setFolding] = useState(allOpen);
  // What a row shows depends on `folding`, which isn't part of the list's `data`. It's therefore
  // passed as `extraData` as well: without it, a tap would leave the rows as they are.
  const renderLine = ({ item }: { readonly item: EventResultLine }) => (
    <ResultLine
      // `FlashList` recycles rows: without the key, one that gets another market would animate to open.
      key={item.lineName}
      line={item}
      isOpen={isOpen(folding, item.lineName)}
      onTap={() => setFolding(toggleSection(folding, item.lineName))}
    />
  );
  return (
    <View style={styles.page}>
      <ResultsTitle game={game} />
      {game && <ResultsHeader sportId={game.sportId} title={game.competitionName} />}
      {game && <ResultGameRow game={game} />}
      <PageContent
        status={status}
        isEmpty={found.length === 0}
        skeleton={<EventResultsSkeleton />}
        empty={{
          drawing: "magnifier",
          title: translate("RESULTS_MATCHES.EVENT.EMPTY_TITLE"),
          text: translate("RESULTS_MATCHES.EVENT.EMPTY_TEXT"),
        }}
        errorTitle={translate("RESULTS_MATCHES.ERROR")}
        onRetry={lines.load}
      >
        <FlashList
          data={found}
          extraData={folding}
          keyExtractor={keyOf}
          renderItem={renderLine}
          CellRendererComponent={ListCell}
        />
      </PageContent>
    </View>
  );
}

/**
 * Walks the tree and stops at the first game with this id. An empty list, or one that no longer
 * has the game, gives undefined.
 */
function findGame(regions: readonly ResultsRegionModel[], gameId: string) {
  for (const { competitions } of regions) {
    for (const { games } of competitions) {
      const game = games.find((one) => one.gameId === gameId);
      if (game) return game;
    }
  }
  return undefined;
}

const keyOf = ({ lineName }: EventResultLine) => lineName;

const styles = StyleSheet.create({ page: { flex: 1 } });
