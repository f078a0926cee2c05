import { StyleSheet, View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { putDudIdOnClipboard } from "./putDudIdOnClipboard";

/** When a bet was placed, and its number, to copy. */
export function DudIdLine({ bet }: { readonly bet: DudRecord }) {
  const { id, dateTime } = bet;
  const leftToRight = useLeftToRight();
  return (
    <View style={styles.line}>
      <AppText size="small" color="textSecondary">
        {leftToRight(formatEpochSeconds(dateTime, "fullSlash"))}
      </AppText>
      <CustomTapArea
        label={translate("MY_BETS.DUD_CARD.COPY_ID", { id: String(id) })}
        // The buttons above and below it are close.
        hitSlop={{ top: 2, bottom: 2, left: 12, right: 12 }}
        onTap={() => putDudIdOnClipboard(bet)}
        style={styles.id}
      >
        <AppText size="small" color="textSecondary">
          {leftToRight(`ID ${id}`)}
        </AppText>
        <AppIcon name="copy" size={16} color="iconSecondary" />
      </CustomTapArea>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 8,
  },
  id: { flexDirection: "row", alignItems: "center", gap: 6 },
});
