import { StyleSheet, View } from "react-native";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useHiddenText } from "@/shell/useHiddenText";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { BalanceHistoryEntry } from "../BalanceHistoryEntry";
import { writeSignedAmount } from "./writeAmount";

const casino = 2;

const textOf = (name: string) => translate(`WALLET.BALANCE_HISTORY.BALANCE_HISTORY_ITEM.${name}`);

/** One movement of the player's money. */
export function BalanceHistoryItem({ entry }: { readonly entry: BalanceHistoryEntry }) {
  const { documentId, transactionId, documentTypeName, game, amount, hasChildren } = entry;
  const { divider: borderColor } = useAppTheme();
  const hide = useHiddenText();
  const leftToRight = useLeftToRight();
  const through = entry.productCategoryId === casino ? game : entry.paymentSystemName;
  const balance = appendCurrencySymbol(
    formatAmount(entry.balance, { isGrouped: true, truncate: false }),
    { numericOnly: false },
  );
  const shownAmount = hide(writeSignedAmount(amount));
  const openDetails = () =>
    openPage("BalanceDetailsPage", { documentId, title: game || documentTypeName });
  return (
    <View style={[styles.entry, { borderColor }]}>
      <CustomTapArea
        onTap={hasChildren ? openDetails : undefined}
        hitSlop={{ top: 8, left: 16, right: 16 }}
      >
        <View style={styles.line}>
          <View style={styles.what}>
            <AppText
              weight={500}
              numberOfLines={1}
              style={styles.name}
              testID={`BalanceHistoryItem_operationName_${documentTypeName}`}
            >
              {documentTypeName}
              {through !== "" && (
                <AppText color="textSecondary" weight={400}>{` ${through}`}</AppText>
              )}
            </AppText>
            {hasChildren && <AppIcon name="chevronForward" size={12} color="iconSecondary" />}
          </View>
          <AppText
            weight={600}
            color={amount.greaterThan(0) ? "positiveIcon" : "textPrimary"}
            testID={`BalanceHistoryItem_amount_${shownAmount}`}
          >
            {shownAmount}
          </AppText>
        </View>
        <View style={[styles.line, styles.wraps]}>
          <AppText size="small" color="textSecondary" testID="BalanceHistoryItem_date_(withTime)">
            {leftToRight(formatEpochSeconds(entry.created))}
          </AppText>
          <AppText
            size="small"
            color="textSecondary"
            style={styles.balance}
            testID="BalanceHistoryItem_balance"
          >
            {`${textOf("REMAINDER")} ${hide(balance)}`}
          </AppText>
        </View>
      </CustomTapArea>
      <View style={[styles.line, styles.wraps, styles.numbers]}>
        <CopiedNumber
          isFaint
          value={documentId}
          text={`${textOf("DOCUMENT")} ${documentId}`}
          copied={textOf("ID_IN_BUFFER")}
          testID="BalanceHistoryItem_documentId"
          iconTestID="BalanceHistoryItem_Icon_copy_documentId"
        />
        <CopiedNumber
          isFaint
          value={transactionId}
          text={`${textOf("TRANSACTION")} ${transactionId}`}
          copied={textOf("TRANSACTION_ID_IN_BUFFER")}
          testID="BalanceHistoryItem_transactionId"
          iconTestID="BalanceHistoryItem_Icon_copy_transactionId"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 6, borderBottomWidth: 1 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 16 },
  what: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexShrink: 1 },
  // A number that is cut helps nobody: on narrow screens they stand below each other.
  wraps: { flexWrap: "wrap", rowGap: 0 },
  balance: { marginStart: "auto" },
  numbers: { marginTop: 2, rowGap: 4 },
});
