/*
 * Shows a game's header above its most popular bet: on the left the share of players' bets and the
 * market, on the right a button with the outcome. The bet supplies the share and the market's
 * name, while the outcome is looked up in the game itself, so the button follows the game's
 * current data. The card is memoized and skips rendering while its props stay the same.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import type { GameModel } from "@/core/sport/GameModel";
import { replaceTeamPlaceholders } from "@/core/sport/replaceTeamPlaceholders";
import { AppText } from "@/ui_kit/text/AppText";
import { GameCardTop } from "../../components/GameCardTop";
import { OutcomeButton } from "../../components/OutcomeButton";
import { findPopularOutcome, type PopularBet } from "../PrematchPopularBetsController";

interface Props {
  readonly game: GameModel;
  readonly bet: PopularBet;
  /**
   * Locks the button from outside, for instance while the list is stale. A blocked game locks it
   * regardless.
   */
  readonly isLocked: boolean;
  /** Shows the competition's name, for lists that mix competitions. */
  readonly showsCompetition?: boolean;
  /** The place where the card is shown, for analytics. */
  readonly source: string;
}

/** A game with its most popular bet. */
export const PopularBetCard = memo(function PopularBetCard(props: Props) {
  const { game, bet, isLocked, showsCompetition = true, source } = props;
  const { fields } = game;
  // May find nothing. Then the button is left out, and the share and the market take the whole
  // width.
  const outcome = findPopularOutcome(game, bet);
  // Rounds to one decimal place before formatting: 45.67 becomes 456.7, then 457, then 45.7.
  const percentage = formatExactly(Math.round(bet.percentage * 10) / 10, 0);
  return (
    <>
      <GameCardTop {...{ fields, showsCompetition, source }} isFramed />
      <View style={styles.bet}>
        <View style={styles.half}>
          <AppText size="small" weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {translate("SPORT.POPULAR_BETS.SHARE", { percentage })}
          </AppText>
          <AppText size="small" color="textSecondary" numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {replaceTeamPlaceholders(bet.marketName, fields.team1Name, fields.team2Name)}
          </AppText>
        </View>
        {outcome && (
          <View style={[styles.half, styles.price]}>
            <OutcomeButton
              event={outcome}
              name={replaceTeamPlaceholders(outcome.name, fields.team1Name, fields.team2Name)}
              isLocked={isLocked || fields.isBlocked}
              isLive={fields.isLive}
              source={source}
            />
          </View>
        )}
      </View>
    </>
  );
});

/**
 * Both halves grow equally, so the button gets the same width however long the market's name is.
 * The fixed height keeps the card from changing size when the outcome is missing.
 */
const styles = StyleSheet.create({
  bet: { height: 40, marginTop: 6, flexDirection: "row", alignItems: "center", gap: 8 },
  half: { flex: 1 },
  price: { flexDirection: "row" },
});
