import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import type { GameModel } from "@/core/sport/GameModel";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { GamesListPageView } from "../components/GamesListPageView";
import { noGames } from "../components/noGames";
import { PopularBetCard } from "../featured/components/PopularBetCard";
import { PrematchPopularBetsController } from "../featured/PrematchPopularBetsController";

/** What most players bet on, game by game. */
export function PopularBetsPage({ arguments: { place } }: PageProps<"PopularBetsPage">) {
  const popular = useController(PrematchPopularBetsController);
  const renderGame = useCallback(
    (game: GameModel, isLocked: boolean) => (
      <PopularBetRow game={game} isLocked={isLocked} source={place} />
    ),
    [place],
  );
  return (
    <GamesListPageView
      title={translate("SPORT.PRE_MATCH.HIGHLIGHTS.POPULAR_BETS.TITLE")}
      list={popular}
      empty={noGames(translate("SPORT.PRE_MATCH.HIGHLIGHTS.POPULAR_BETS.EMPTY"))}
      renderGame={renderGame}
    />
  );
}

interface RowProps {
  readonly game: GameModel;
  readonly isLocked: boolean;
  readonly source: string;
}

function PopularBetRow({ game, ...look }: RowProps) {
  const bet = useController(PrematchPopularBetsController, (popular) => popular.findBet(game.id));
  const { gameCardDivider: borderColor } = useAppTheme();
  if (!bet) return null;
  return (
    <View style={[styles.row, { borderColor }]}>
      <PopularBetCard {...look} {...{ game, bet }} showsCompetition={false} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 8, paddingHorizontal: 16, borderBottomWidth: 1 },
});
