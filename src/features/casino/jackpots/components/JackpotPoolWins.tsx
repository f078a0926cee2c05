/*
 * Turns a pool's statistics into up to three labelled lines: the biggest win, the last win and the
 * number of wins. Each line appears only if its data exists, and a single note takes their place
 * if none does. The amounts go through one formatter, so they look alike in each line.
 */
import type { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { parseUtcDate } from "@/core/formats/parseUtcDate";
import { translate } from "@/core/localization/translate";
import { translateWith } from "@/core/localization/translateWith";
import { AppText } from "@/ui_kit/text/AppText";
import type { JackpotPool, JackpotWinner } from "../Jackpot";

interface Props {
  readonly pool: JackpotPool;
  /** The currency's code. */
  readonly currency: string;
}

/** Who has won a pool, how often, and how much of it. */
export function JackpotPoolWins({ pool, currency }: Props) {
  const { biggestWin, lastWin, totalWinCount, totalWinAmount } = pool;
  // Formats the number first, with grouped digits, and then adds the currency to the finished
  // text.
  const format = (amount: Decimal) =>
    appendCurrencySymbol(formatAmount(amount, { currency, isGrouped: true }), {
      numericOnly: false,
      currency,
    });
  const textOf = (name: string) => translate(`JACKPOTS.JACKPOT_CARD.${name}`);
  // Left undefined for a zero sum. It is the second line under the number of wins; with no winners
  // and a count of 0 it stands alone, and if it's missing too, the text says that there are no
  // winners.
  const total = totalWinAmount.isZero()
    ? undefined
    : translateWith("JACKPOTS.JACKPOT_CARD.TOTAL_WON", { sum: format(totalWinAmount) });
  return (
    <View style={styles.wins}>
      {biggestWin && (
        <Win
          label={textOf("LARGEST_WINNER")}
          value={format(biggestWin.amount)}
          text={describe(biggestWin)}
        />
      )}
      {lastWin && (
        <Win
          label={textOf("LAST_WINNER")}
          value={format(lastWin.amount)}
          text={describe(lastWin)}
        />
      )}
      {totalWinCount > 0 && (
        <Win label={textOf("NUMBER_OF_WINNERS")} value={String(totalWinCount)} text={total} />
      )}
      {!biggestWin && !lastWin && totalWinCount === 0 && (
        <AppText size="small" color="textSecondary">
          {total ?? textOf("NO_WINNERS")}
        </AppText>
      )}
    </View>
  );
}

/**
 * Joins the parts that exist, so a missing game name leaves no stray comma: a date D and the
 * player 42 give "D, ID 42". The id is compared with undefined, so a player id of 0 would still be
 * written.
 */
const describe = ({ creationDate, playerId, gameName }: JackpotWinner) =>
  [parseUtcDate(creationDate), playerId === undefined ? "" : `ID ${playerId}`, gameName]
    .filter(Boolean)
    .join(", ");

interface WinProps {
  readonly label: string;
  readonly value: string;
  readonly text?: string;
}

/**
 * The text is tested with Boolean because an empty string would otherwise become a bare child of a
 * View, which React Native doesn't allow outside a text component.
 */
const Win = ({ label, value, text }: WinProps) => (
  <View>
    <View style={styles.line}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText weight={600}>{value}</AppText>
    </View>
    {Boolean(text) && (
      <AppText size="small" color="textSecondary">
        {text}
      </AppText>
    )}
  </View>
);

const styles = StyleSheet.create({
  // Aligns the text with the names and amounts of the pools.
  wins: { gap: 8, paddingStart: 44, paddingEnd: 36, paddingBottom: 16 },
  line: { flexDirection: "row", gap: 8 },
  label: { flex: 1 },
});
