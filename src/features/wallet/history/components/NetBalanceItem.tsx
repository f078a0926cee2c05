import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useHiddenText } from "@/shell/useHiddenText";
import { AppText } from "@/ui_kit/text/AppText";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { NetBalanceEntry } from "../NetBalanceEntry";
import { writeAmount } from "./writeAmount";

const textOf = (name: string) => translate(`WALLET.BALANCE_HISTORY.NET_DEPOSIT_ITEM.${name}`);

/** A deposit or a withdrawal. */
export function NetBalanceItem({ entry }: { readonly entry: NetBalanceEntry }) {
  const { typeName, inAmount, date, documentId } = entry;
  const { divider: borderColor } = useAppTheme();
  const hide = useHiddenText();
  const leftToRight = useLeftToRight();
  return (
    <View style={[styles.entry, { borderColor }]}>
      <View style={styles.line}>
        <AppText weight={500} numberOfLines={1} style={styles.name}>
          {typeName}
        </AppText>
        <AppText weight={600}>{hide(writeAmount(inAmount))}</AppText>
      </View>
      <View style={styles.line}>
        <AppText size="small" color="textSecondary">
          {leftToRight(formatEpochSeconds(date))}
        </AppText>
        <CopiedNumber
          isFaint
          value={documentId}
          text={`${textOf("TRANSACTION_ID")} ${documentId}`}
          copied={textOf("TRANSACTION_ID_IN_BUFFER")}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { paddingHorizontal: 16, paddingVertical: 8, borderBottomWidth: 1 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 16 },
  name: { flexShrink: 1 },
});
