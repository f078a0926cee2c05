import { StyleSheet, View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { isBuilderDud } from "./isBuilderDud";

/** The bet's id with a copy button, and the time when it was placed. */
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
        // The tap area extends downwards to the status, but not up to the title, which is a button.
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
    // Above its neighbours, so that the extended tap area works. `box-none` lets taps on the date
    // through to the buttons beside it.
    zIndex: 1,
    pointerEvents: "box-none",
  },
  date: { pointerEvents: "none" },
});
