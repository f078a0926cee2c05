/*
 * Shows the games of one competition as a list in which a tap leads to the outcomes of a game. The
 * page starts no request of its own: it picks the games out of the results that the controller of
 * this match type holds, and follows them when they change. The title and the header are filled
 * from the first game of the sorted list.
 */
import { FlashList } from "@shopify/flash-list";
import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { openPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { ResultGameRow } from "../components/ResultGameRow";
import { ResultsHeader } from "../components/ResultsHeader";
import { ResultsTitle } from "../components/ResultsTitle";
import type { ResultGameModel } from "../parseResultGames";
import { ResultsController } from "../ResultsController";

/** The games of one competition, the latest first. */
export function CompetitionResultsPage(props: PageProps<"CompetitionResultsPage">) {
  const { matchType, competitionId } = props.arguments;
  const { results } = useController(ResultsController, matchType);
  const regions = useNotifier(results, ({ value }) => value);
  const games = useMemo(() => {
    const competitions = regions.flatMap(({ competitions }) => competitions);
    const games = competitions.find((one) => one.competitionId === competitionId)?.games ?? [];
    // Sorting works in place, so it's done on a copy: the array belongs to the controller's
    // results, which other pages read too. A game with an unknown date has 0 and therefore ends up
    // last.
    return [...games].sort((a, b) => b.date - a.date);
  }, [regions, competitionId]);
  // Undefined if the competition isn't among the results. The header is then left out, while the
  // title is still drawn.
  const [first] = games;
  const renderGame = ({ item }: { readonly item: ResultGameModel }) => (
    <CustomTapArea
      // Until the next page covers the row, a second tap would open it twice.
      allowsRapidTaps={false}
      onTap={() => openPage("EventResultsPage", { matchType, gameId: item.gameId })}
    >
      <ResultGameRow game={item} />
      <HairlineDivider />
    </CustomTapArea>
  );
  return (
    <View style={styles.page}>
      <ResultsTitle game={first} />
      {first && <ResultsHeader sportId={first.sportId} title={first.competitionName} />}
      <FlashList
        data={games}
        keyExtractor={keyOf}
        renderItem={renderGame}
        CellRendererComponent={ListCell}
      />
    </View>
  );
}

/**
 * Stands outside the component so that the list gets the same function on each render.
 */
const keyOf = ({ gameId }: ResultGameModel) => gameId;

const styles = StyleSheet.create({ page: { flex: 1 } });
