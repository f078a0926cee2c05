/*
 * Draws a date header from a start time in epoch seconds; as that number is its only prop, memo
 * skips renders for an equal one.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";

/** The header above the games of a day. */
export const DayRow = memo(function DayRow({ startTs }: { readonly startTs: number }) {
  const { surface } = useAppTheme();
  return (
    <View style={[styles.row, { backgroundColor: surface }]}>
      <AppText weight={600} role="heading" maxFontSizeMultiplier={1.2}>
        {formatEpochSeconds(startTs, "dayMonthFullYear")}
      </AppText>
    </View>
  );
});

/**
 * The same height and side padding as an open CompetitionRow, so that both kinds of header line
 * up.
 */
const styles = StyleSheet.create({
  row: { height: 32, justifyContent: "center", paddingHorizontal: 16 },
});
