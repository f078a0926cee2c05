/*
 * Finds a game in a shared list subscription and draws a button for each outcome of its "winner"
 * market. Until both the game and the market are there, nothing is drawn.
 */
import { StyleSheet, View } from "react-native";
import { homeValues } from "@/core/brand/homeValues";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { findHeadMarket } from "@/core/sport/HeadMarketFilter";
import { useNotifier } from "@/core/state/useNotifier";
import { OutcomeButton } from "@/features/sport/components/OutcomeButton";
import { outcomeLabel } from "@/features/sport/components/outcomeLabel";

interface Props {
  readonly gameId: number;
  readonly games: GameListSubscription;
}

/** The prices of a banner's game, over the lower edge of the picture. */
export function BannerOddsView({ gameId, games }: Props) {
  const game = useNotifier(games, () => games.find(gameId));
  // After an error the last prices remain visible, but locked, just as for a blocked game.
  const isOutdated = useNotifier(games, ({ status }) => status === "error");
  const market = game && findHeadMarket(game, "winner");
  // A market with four or more outcomes is left out altogether, since a part of it would mislead.
  if (!market || market.events.length > 3) return null;
  return (
    <View style={[styles.odds, homeValues.stacksBannerOdds && styles.stack]}>
      {market.events.map((event, position) => (
        <OutcomeButton
          key={event.id}
          event={event}
          name={outcomeLabel(market, event, position)}
          isLocked={isOutdated || game.fields.isBlocked}
          place="banner"
        />
      ))}
    </View>
  );
}

/**
 * In a stack, three buttons and two gaps of 8 share a height of 136, which leaves 40 for each
 * button.
 */
const styles = StyleSheet.create({
  odds: {
    position: "absolute",
    start: 8,
    end: 8,
    bottom: 8,
    height: 32,
    flexDirection: "row",
    gap: 4,
  },
  stack: { start: "62%", height: 136, flexDirection: "column", gap: 8 },
});
