/*
 * Draws a game as a row with its most popular bet. The game comes from the list that calls
 * `renderPopularBet`, while the bet is looked up by the game's id in
 * `PrematchPopularBetsController`, so the two can arrive at different times.
 */
import { StyleSheet, View } from "react-native";
import type { GameModel } from "@/core/sport/GameModel";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { PrematchPopularBetsController } from "../PrematchPopularBetsController";
import { PopularBetCard } from "./PopularBetCard";

/** The `renderGame` of lists that show the most popular bet instead of the main market. */
export const renderPopularBet = (game: GameModel, isLocked: boolean, source: string) => (
  <PopularBetRow {...{ game, isLocked, source }} />
);

interface Props {
  readonly game: GameModel;
  readonly isLocked: boolean;
  readonly source: string;
}

function PopularBetRow({ game, ...look }: Props) {
  const bet = useController(PrematchPopularBetsController, (popular) => popular.findBet(game.id));
  const { gameCardDivider: borderColor } = useAppTheme();
  // Leaves out the frame too, or a game without a bet would show as an empty strip with a border.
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
