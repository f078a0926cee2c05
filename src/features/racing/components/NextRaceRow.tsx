/*
 * Shows a race as a row with its region's mark, the course, the start time and the time left. All
 * but the last come straight from the `race` prop, while the time left comes from
 * `useTimeToStart`. The row only reports the id of a tapped race and leaves it to the parent to
 * open it.
 */
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import type { ListedGame } from "@/core/sport/compareGames";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { RegionMark } from "@/features/sport/components/RegionMark";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import { useTimeToStart } from "./useTimeToStart";

interface Props {
  readonly race: ListedGame;
  readonly onTap: (raceId: number) => void;
}

/** One of the next races: its course and the time left. */
export function NextRaceRow({ race: { id, region, competition, startTs }, onTap }: Props) {
  // The colour depends on the theme, so it is added on render. The fixed styles below only set the
  // border's width.
  const { divider: borderColor } = useAppTheme();
  const timeToStart = useTimeToStart(startTs);
  return (
    <CustomTapArea
      highlight="surface"
      onTap={() => onTap(id)}
      style={[styles.row, { borderColor }]}
    >
      <RegionMark alias={region.alias} />
      <AppText weight={500} numberOfLines={2} style={styles.name}>
        {competition.name}
      </AppText>
      <View style={styles.start}>
        <AppText weight={600}>{formatEpochSeconds(startTs, "time")}</AppText>
        <AppText size="caption" color="textSecondary">
          {timeToStart}
        </AppText>
      </View>
    </CustomTapArea>
  );
}

/**
 * A minimum instead of a fixed height lets the row grow when a long name takes two lines.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderBottomWidth: 1,
  },
  name: { flex: 1 },
  start: { alignItems: "flex-end" },
});
