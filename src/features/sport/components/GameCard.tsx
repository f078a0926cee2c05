import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { GameModel } from "@/core/sport/GameModel";
import type { HeadMarketFilter } from "@/core/sport/HeadMarketFilter";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { createThemeStyles } from "@/ui_kit/text/createThemeStyles";
import { GameCardTop } from "./GameCardTop";
import { OddsRow } from "./OddsRow";
import { useHeadMarket } from "./useHeadMarket";

interface Props {
  readonly game: GameModel;
  /** Where the player chooses which market the cards show. */
  readonly headMarketFilter?: HeadMarketFilter;
  /** Its prices are on their way. */
  readonly isLoading?: boolean;
  /** Its prices are no longer kept current. */
  readonly isLocked?: boolean;
  /** Where neighbours are of other competitions, each names its own. */
  readonly showsCompetition?: boolean;
  /** In a card of a carousel, which brings its own ground and edges. */
  readonly isFramed?: boolean;
  /** Where it's shown, for the statistics. */
  readonly source: string;
}

/** One game of a list: when, who, the score, and the prices of one main market. */
export const GameCard = memo(function GameCard(props: Props) {
  const { game, headMarketFilter, isLoading, isLocked = false } = props;
  const { showsCompetition, isFramed = false, source } = props;
  const colors = useAppTheme();
  const market = useHeadMarket(game, headMarketFilter);
  const { fields } = game;
  return (
    <View testID={testIdOf(game)} style={!isFramed && [styles.row, themeStyles(colors).row]}>
      <View style={[styles.top, !isFramed && styles.topInRow]}>
        <GameCardTop {...{ fields, showsCompetition, isFramed, source }} />
      </View>
      <OddsRow
        gameId={fields.id}
        isLive={fields.isLive}
        market={market}
        marketsCount={fields.marketsCount}
        isLocked={isLocked || fields.isBlocked}
        isLoading={isLoading}
        source={source}
      />
    </View>
  );
});

/** Tells tests how the game stands. */
function testIdOf({ fields: { isLive, isBlocked, marketsCount }, markets }: GameModel): string {
  const hasMore = markets.length === 0 && marketsCount > 0;
  return `GameCard_(isPreMatch=${!isLive}, isEventLock=${isBlocked}, isMoreBets=${hasMore}, isSuspended=${marketsCount === 0})`;
}

const themeStyles = createThemeStyles((colors) => ({
  row: { borderColor: colors.gameCardDivider },
}));

const styles = StyleSheet.create({
  row: { padding: 8, borderBottomWidth: 1 },
  // With one team as high as with two: rows of a list are.
  top: { minHeight: 64, marginBottom: 6 },
  topInRow: { marginHorizontal: 8 },
});
