/*
 * Shows a single selection in full: the outcome with its price, then the market, then the start
 * time with the game, and below them the score box. The texts are passed into `SelectionTexts`,
 * while `DudScoreBox` decides for itself whether there is anything to show.
 */
import { StyleSheet, View } from "react-native";
import type { DudRecordSelection } from "@/core/bets/DudRecord";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { DudOdds } from "./DudOdds";
import { DudScoreBox } from "./DudScoreBox";
import { placedGame, placedMarket, placedOutcome } from "./placedTexts";
import { SelectionTexts } from "./SelectionTexts";

/** The one selection of a bet, on its card. */
export function DudEvent({ selection }: { readonly selection: DudRecordSelection }) {
  // Applied to the start time only. The game's name stays outside, so it keeps its own direction
  // in right-to-left languages.
  const leftToRight = useLeftToRight();
  return (
    <View style={styles.block}>
      <SelectionTexts
        selection={selection}
        title={placedOutcome(selection)}
        price={<DudOdds odds={selection.coefficient} />}
      >
        <AppText size="small" color="textSecondary">
          {placedMarket(selection)}
        </AppText>
        <AppText size="small" color="textSecondary">
          {leftToRight(formatEpochSeconds(selection.gameStartDate, "teamTimes"))}{" "}
          {placedGame(selection)}
        </AppText>
      </SelectionTexts>
      <DudScoreBox selection={selection} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { paddingBottom: 4 } });
