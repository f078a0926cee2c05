/*
 * Puts a placed bet's card together from its header, a summary of its selections and its amounts.
 * The summary depends on the number of selections: a single is shown with its texts and score,
 * while a longer bet is reduced to a count and the total price. `onTap` is only handed through to
 * the header.
 */
import { StyleSheet, View } from "react-native";
import type { DudRecord, DudRecordSelection } from "@/core/bets/DudRecord";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { DudCardHeader } from "./DudCardHeader";
import { DudInfo } from "./DudInfo";
import { DudOdds } from "./DudOdds";
import { DudScoreBox } from "./DudScoreBox";
import { listDudAmounts } from "./listDudAmounts";
import { placedGame, placedMarket, placedOutcome } from "./placedTexts";
import { SelectionTexts } from "./SelectionTexts";

interface Props {
  readonly bet: DudRecord;
  /** Opens the page with all selections, if there are several. */
  readonly onTap?: () => void;
}

/** A placed bet in short: its selection, or how many there are. */
export const DudHistoryCard = ({ bet, onTap }: Props) => (
  <>
    <DudCardHeader bet={bet} onTap={onTap} />
    <DudSelectionsSummary bet={bet} />
    <DudInfo amounts={listDudAmounts(bet)} />
  </>
);

/**
 * The second selection decides. With one selection, its event is shown; with none, `first` is
 * `undefined` and the summary is empty. With three, the line gives the count "3" beside the bet's
 * total odds.
 */
function DudSelectionsSummary({ bet: { selections, odds } }: Pick<Props, "bet">) {
  const [first, second] = selections;
  if (!second) return first && <DudEvent selection={first} />;
  return (
    <View style={styles.line}>
      <AppText style={styles.count}>
        {translate("COUPON.DUD_CARD.AMOUNT", { amount: String(selections.length) })}
      </AppText>
      <DudOdds odds={odds} />
    </View>
  );
}

/** The selection of a single. */
function DudEvent({ selection }: { readonly selection: DudRecordSelection }) {
  // Keeps the start time in order within right-to-left text. The game's name isn't wrapped.
  const leftToRight = useLeftToRight();
  // `isSingle` makes `DudOdds` format the price as that of one outcome, not as a total. The two
  // can differ in fractional odds, where a total is written exactly.
  return (
    <View style={styles.event}>
      <SelectionTexts
        selection={selection}
        title={placedOutcome(selection)}
        price={<DudOdds odds={selection.coefficient} isSingle />}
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

/**
 * `count` takes up the free width, which pushes the total price to the end of the line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 24 },
  count: { flex: 1 },
  event: { paddingBottom: 4 },
});
