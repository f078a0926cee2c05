import { StyleSheet, View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { isBuilderDud } from "./isBuilderDud";

/** A bet's number, to copy, and when it was placed. */
export function DudIdLine({ bet }: { readonly bet: DudRecord }) {
  const { id, dateTime } = bet;
  const leftToRight = useLeftToRight();
  return (
    <View style={styles.line}>
      <CopiedNumber
        value={id}
        text={`${translate("SHARE_DUD.ID")} ${leftToRight(String(id))}`}
        label={translate("MY_BETS.DUD_CARD.COPY_ID", { id: String(id) })}
        copied={translate(`${isBuilderDud(bet) ? "DUD_BUILDER" : "COUPON"}.DUD_CARD.ID_IN_BUFFER`)}
        // The title above it is a button, the status below isn't.
        hitSlop={{ top: 4, bottom: 24, left: 12, right: 12 }}
        testID={`DudBuilderDudCard_DudID_${id}`}
        iconTestID="DudCardHeader_AppIcons.copy_dud.id"
      />
      <View style={styles.date}>
        <AppText size="small" color="textSecondary">
          {leftToRight(formatEpochSeconds(dateTime, "fullSlash"))}
        </AppText>
      </View>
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
    // What surrounds the number is its own to the touch, and the date leaves taps to the buttons beside it.
    zIndex: 1,
    pointerEvents: "box-none",
  },
  date: { pointerEvents: "none" },
});
