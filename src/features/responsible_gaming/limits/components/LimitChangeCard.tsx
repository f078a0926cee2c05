/*
 * Draws one past limit change as a card of two lines: names against the limit, then the product
 * category against the date.
 */
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { LimitChangeRecord } from "../LimitChangeRecord";

/** What the player has limited, to how much, and when. */
export function LimitChangeCard({ change }: { readonly change: LimitChangeRecord }) {
  // A record without a limit reads as LIMITS.NO_LIMIT. The time is compared with undefined, so a
  // `created` of 0 would still be shown as a date.
  const { typeName, periodTypeName, productCategoryName, limit, created } = change;
  const { divider: borderColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  // Missing names are dropped before joining, so that a record with just one of the two shows no
  // stray comma.
  return (
    <View style={[styles.card, { borderColor }]}>
      <View style={styles.line}>
        <AppText weight={600} style={styles.name}>
          {[typeName, periodTypeName].filter(Boolean).join(", ")}
        </AppText>
        <AppText weight={600}>{limit ? formatMoney(limit) : translate("LIMITS.NO_LIMIT")}</AppText>
      </View>
      <View style={styles.line}>
        <AppText size="small" color="textSecondary" style={styles.name}>
          {productCategoryName}
        </AppText>
        <AppText size="small" color="textSecondary">
          {created !== undefined && leftToRight(formatEpochSeconds(created))}
        </AppText>
      </View>
    </View>
  );
}

/**
 * Names may shrink, so a long one wraps instead of pushing the amount or the date off the card.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 8, borderBottomWidth: 1 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 16 },
  name: { flexShrink: 1 },
});
