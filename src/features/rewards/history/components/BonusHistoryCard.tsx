import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { writeAmount, writeSignedAmount } from "@/features/wallet/history/components/writeAmount";
import { useHiddenText } from "@/shell/useHiddenText";
import { AppText } from "@/ui_kit/text/AppText";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { BonusHistoryEntry } from "../BonusHistoryEntry";

const textOf = (name: string) => translate(`BONUSES.BONUS_HISTORY_CARD.${name}`);

/** One movement of the player's bonus money. */
export const BonusHistoryCard = memo(function BonusHistoryCard({
  entry,
}: {
  readonly entry: BonusHistoryEntry;
}) {
  const { amount, balance, created, documentId, documentTypeName, game, transactionId } = entry;
  const { divider: borderColor } = useAppTheme();
  const hide = useHiddenText();
  const leftToRight = useLeftToRight();
  return (
    <View style={[styles.entry, { borderColor }]}>
      <View style={styles.line}>
        <AppText weight={500} numberOfLines={1} style={styles.name}>
          {documentTypeName}
          {game !== "" && <AppText color="textSecondary" weight={400}>{` ${game}`}</AppText>}
        </AppText>
        <AppText weight={600} color={amount.gt(0) ? "positiveIcon" : "textPrimary"}>
          {hide(writeSignedAmount(amount))}
        </AppText>
      </View>
      <View style={[styles.line, styles.facts]}>
        <AppText size="small" color="textSecondary">
          {created === undefined ? "-" : leftToRight(formatEpochSeconds(created))}
        </AppText>
        <AppText size="small" color="textSecondary">
          {`${textOf("FINAL_BALANCE")} ${hide(writeAmount(balance))}`}
        </AppText>
      </View>
      <View style={[styles.line, styles.facts, styles.numbers]}>
        <CopiedNumber
          isFaint
          value={documentId}
          text={`${textOf("DUD_ID")} ${documentId}`}
          copied={translate("BONUSES.BONUS_PAGE.BONUS_ID_IN_BUFFER")}
        />
        <CopiedNumber
          isFaint
          value={transactionId}
          text={`${textOf("RESULT_ID")} ${transactionId}`}
          copied={translate("BONUSES.BONUS_PAGE.BONUS_ID_IN_BUFFER")}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  entry: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 6, borderBottomWidth: 1 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 16 },
  name: { flexShrink: 1 },
  // A number that is cut helps nobody: on narrow screens they stand below each other.
  facts: { flexWrap: "wrap", rowGap: 0 },
  numbers: { marginTop: 2, rowGap: 4 },
});
