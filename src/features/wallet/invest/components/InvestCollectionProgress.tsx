/*
 * Draws how far an offer is filled: the taken and the total amount above a bar, the amount left
 * below it. Only the total and the remainder are passed in; the taken amount and the width of the
 * bar are derived from them.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";
import type { InvestCollection } from "../InvestBookTab";
import { formatOffer } from "./formatInvestment";

type Props = Pick<InvestCollection, "volume" | "availableVolume">;

/** How much of an offer is taken already, and how much is left. */
export function InvestCollectionProgress({ volume, availableVolume }: Props) {
  const colors = useAppTheme();
  // With a volume of 1000 and 250 available, 750 is invested, the share is 0.75 and the bar is 75%
  // wide.
  const invested = volume.minus(availableVolume);
  // Without this check, a volume of zero would divide zero by zero and give the bar a width of
  // "NaN%". A share outside 0 to 1 is possible if the two amounts don't fit together; the width is
  // limited for that case, so the bar can't leave its track.
  const share = volume.gt(0) ? invested.div(volume).toNumber() : 0;
  return (
    <View style={styles.progress}>
      <View style={styles.line}>
        <AppText size="title" weight={600} color="successText">
          {formatOffer(invested)}
        </AppText>
        <AppText size="title" weight={600}>
          {formatOffer(volume)}
        </AppText>
      </View>
      <View style={[styles.bar, { backgroundColor: colors.chartTrack }]}>
        <View
          style={[
            styles.bar,
            { width: `${Math.min(1, Math.max(0, share)) * 100}%` },
            { backgroundColor: colors.positiveProgress },
          ]}
        />
      </View>
      <View style={styles.line}>
        <AppText size="small" color="textSecondary">
          {translate("INVEST_BOOK.COLLECTION_PAGE.INVESTED_ROW")}
        </AppText>
        <AppText size="small" color="textSecondary">
          {translate("INVEST_BOOK.COLLECTION_PAGE.LEFT_ROW", {
            value: formatOffer(availableVolume),
          })}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  progress: { gap: 4, paddingHorizontal: 16, paddingVertical: 12 },
  line: { flexDirection: "row", justifyContent: "space-between", gap: 8 },
  bar: { height: 4, borderRadius: 2 },
});
