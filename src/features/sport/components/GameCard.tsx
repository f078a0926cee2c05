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
  /** The market that the player has chosen for the whole list. */
  readonly headMarketFilter?: HeadMarketFilter;
  /** Whether its prices are still loading. */
  readonly isLoading?: boolean;
  /** True for stale prices: they can't be picked. */
  readonly isLocked?: boolean;
  /** Shows the competition's name, for lists that mix competitions. */
  readonly showsCompetition?: boolean;
  /**
   * Whether the card is part of a larger one in a carousel, which already has a background and border.
   */
  readonly isFramed?: boolean;
  /** The place where the card is shown, for analytics. */
  readonly source: string;
}

/** One game of a list: start time, teams, score, and the prices of one main market. */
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

/** The card's test id, which tells the state of the game. */
function testIdOf({ fields: { isLive, isBlocked, marketsCount }, markets }: GameModel): string {
  const hasMore = markets.length === 0 && marketsCount > 0;
  return `GameCard_(isPreMatch=${!isLive}, isEventLock=${isBlocked}, isMoreBets=${hasMore}, isSuspended=${marketsCount === 0})`;
}

const themeStyles = createThemeStyles((colors) => ({
  row: { borderColor: colors.gameCardDivider },
}));

const styles = StyleSheet.create({
  row: { padding: 8, borderBottomWidth: 1 },
  // Cards with one team are as high as those with two, so that all rows of a list have the same height.
  top: { minHeight: 64, marginBottom: 6 },
  topInRow: { marginHorizontal: 8 },
});
