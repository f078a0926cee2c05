/*
 * Draws the winner prices of a banner's game as one to three buttons, following the game list that
 * the parent passes in. The game is looked up in that list by its id; its head market then decides
 * between the buttons, a text in their place, or nothing. The brand's stacksBannerOdds governs
 * both the column layout and whether that text may appear.
 */
import { StyleSheet, View } from "react-native";
import { homeValues } from "@/core/brand/homeValues";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import type { GameFields } from "@/core/sport/GameModel";
import { findHeadMarket } from "@/core/sport/HeadMarketFilter";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import { OutcomeButton } from "./OutcomeButton";
import { outcomeLabel } from "./outcomeLabel";

interface Props {
  readonly gameId: number;
  readonly games: GameListSubscription;
}

/** The prices of a banner's game, over the lower edge of the picture. */
export function BannerOddsView({ gameId, games }: Props) {
  const game = useNotifier(games, () => games.find(gameId));
  const isStale = useNotifier(games, ({ isStale }) => isStale);
  // The list may lack the game, and without its fields there is neither a price nor a text to
  // draw.
  if (!game) return null;
  const market = findHeadMarket(game, "winner");
  // Four or more outcomes are treated like none at all: the banner draws three buttons at most.
  if (!market || market.events.length === 0 || market.events.length > 3) {
    // If there are no prices, some brands show a text instead: those that list a banner's prices one
    // below the other.
    return homeValues.stacksBannerOdds && <MissingOdds fields={game.fields} />;
  }
  // Stale prices stay on screen but are locked, as are those of a blocked game.
  return (
    <View style={[styles.odds, homeValues.stacksBannerOdds && styles.stack]}>
      {market.events.map((event, position) => (
        <OutcomeButton
          key={event.id}
          event={event}
          name={outcomeLabel(market, event, position)}
          isLocked={isStale || game.fields.isBlocked}
          isLive={game.fields.isLive}
          place="banner"
          source="banner_odds"
        />
      ))}
    </View>
  );
}

/** Says why there are no prices, with a link to the game's other markets. */
function MissingOdds({ fields: { id: gameId, marketsCount } }: { readonly fields: GameFields }) {
  const { bannerOddsFill: backgroundColor } = useAppTheme();
  // With 12 markets, for example, the text is MORE_BETS and a tap opens the game's page; with 0 it
  // is SUSPENDED_BETS, without a button role or a tap handler.
  const hasOthers = marketsCount > 0;
  return (
    <CustomTapArea
      role={hasOthers ? "button" : "none"}
      onTap={hasOthers ? () => openPage("GamePage", { gameId }) : undefined}
      hitSlop={8}
      style={[styles.missing, { backgroundColor }]}
    >
      <AppText size="small" weight={600} color="bannerOddsText" maxFontSizeMultiplier={1.2}>
        {translate(`SPORT.GAME_CARD.${hasOthers ? "MORE_BETS" : "SUSPENDED_BETS"}`)}
      </AppText>
    </CustomTapArea>
  );
}

/**
 * `stack` follows `odds` in the style array, so its start, height and direction win, while
 * position, end and bottom still come from `odds`.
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
  stack: { start: "62%", height: 128, flexDirection: "column", gap: 8 },
  missing: {
    position: "absolute",
    end: 8,
    bottom: 8,
    height: 32,
    justifyContent: "center",
    paddingHorizontal: 8,
    borderRadius: 4,
  },
});
