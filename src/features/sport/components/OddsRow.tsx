/*
 * Fills the price line of a game card with one of three things, tried in this order: grey
 * placeholders while loading, a short text if the market can't be shown in a row, or a button per
 * outcome. All three are 40 high, so a card keeps its height when prices arrive or vanish.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { MarketModel } from "@/core/sport/MarketModel";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import { OutcomeButton } from "./OutcomeButton";
import { outcomeLabel } from "./outcomeLabel";

interface Props {
  readonly gameId: number;
  readonly isLive: boolean;
  readonly market: MarketModel | undefined;
  /** The number of all markets of the game, this one included. */
  readonly marketsCount: number;
  readonly isLocked: boolean;
  readonly isLoading?: boolean;
  /** The place where the game is shown, for analytics. */
  readonly source: string;
}

/** The prices of one market side by side, or a text that says why there are none. */
export const OddsRow = memo(function OddsRow(props: Props) {
  const { gameId, isLive, market, marketsCount, isLocked, isLoading, source } = props;
  const colors = useAppTheme();
  // Comes first, so that a market not yet loaded isn't reported as suspended.
  if (isLoading) {
    return (
      <View style={styles.row}>
        {[1, 2, 3].map((cell) => (
          <View
            key={cell}
            style={[styles.placeholder, { backgroundColor: colors.surfaceVariant }]}
          />
        ))}
      </View>
    );
  }
  // Past this check there are one to three outcomes. A market with 5 outcomes in a game with 12
  // markets gives the "MORE_BETS" text, and a tap opens the game. With a count of 0 there is
  // nothing to open, so the text can't be tapped.
  if (!market || market.events.length === 0 || market.events.length > 3) {
    const reason = marketsCount === 0 ? "SUSPENDED_BETS" : "MORE_BETS";
    const line = (
      <AppText size="small" color="textSecondary" maxFontSizeMultiplier={1.2} style={styles.reason}>
        {translate(`SPORT.GAME_CARD.${reason}`)}
      </AppText>
    );
    if (marketsCount === 0) return <View style={styles.row}>{line}</View>;
    return (
      <CustomTapArea
        onTap={() => openPage("GamePage", { gameId })}
        hitSlop={{ top: 2, bottom: 2 }}
        style={styles.row}
      >
        {line}
      </CustomTapArea>
    );
  }
  // Keys by position mean that a button stays mounted when its event changes, so OutcomeButton
  // must cope with a different event in its props.
  return (
    <View style={styles.row}>
      {market.events.map((event, position) => (
        <OutcomeButton
          // biome-ignore lint/suspicious/noArrayIndexKey: a card is used again for another game.
          key={position}
          event={event}
          name={outcomeLabel(market, event, position)}
          isLocked={isLocked}
          isLive={isLive}
          source={source}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    height: 40,
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
  },
  placeholder: { flex: 1, height: 40, borderRadius: 4 },
  reason: { flex: 1, textAlign: "center" },
});
