import { StyleSheet, View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { isBuilderDud } from "./isBuilderDud";

/** When a bet was placed, and its number, to copy. */
export function DudIdLine({ bet }: { readonly bet: DudRecord }) {
  const { id, dateTime } = bet;
  const leftToRight = useLeftToRight();
  return (
    <View style={styles.line}>
      <AppText size="small" color="textSecondary">
        {leftToRight(formatEpochSeconds(dateTime, "fullSlash"))}
      </AppText>
      <CopiedNumber
        value={id}
        text={`${translate("SHARE_DUD.ID")} ${leftToRight(String(id))}`}
        label={translate("MY_BETS.DUD_CARD.COPY_ID", { id: String(id) })}
        copied={translate(`${isBuilderDud(bet) ? "DUD_BUILDER" : "COUPON"}.DUD_CARD.ID_IN_BUFFER`)}
        // The buttons above and below it are close.
        hitSlop={{ top: 2, bottom: 2, left: 12, right: 12 }}
        testID={`DudBuilderDudCard_DudID_${id}`}
        iconTestID="DudCardHeader_AppIcons.copy_dud.id"
      />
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
});
