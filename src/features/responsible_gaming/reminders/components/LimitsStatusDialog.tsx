/*
 * Draws the player's limits as titled sections of rows. `listLimits` has already turned the status
 * into texts and percentages, so the components only lay them out and add a bar where a share is
 * known. Titles and labels serve as React keys, so they have to differ within their list.
 */
import { StyleSheet, View } from "react-native";
import { translateWith } from "@/core/localization/translateWith";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";
import {
  type LimitsStatus,
  type LimitsStatusRow,
  type LimitsStatusSection,
  listLimits,
} from "../listLimits";

/** All limits of the player, with what is left of each. */
export const LimitsStatusDialog = ({ status }: { readonly status: LimitsStatus }) => (
  <View style={styles.sections}>
    {listLimits(status).map((section) => (
      <Section key={section.title} {...section} />
    ))}
  </View>
);

/**
 * `listLimits` leaves the rows empty when it sets a note, so the note then stands alone below the
 * title.
 */
const Section = ({ title, rows, note }: LimitsStatusSection) => (
  <View style={styles.section}>
    <AppText size="small" weight={600} color="textSecondary">
      {title}
    </AppText>
    {rows.map((row) => (
      <Row key={row.label} {...row} />
    ))}
    {note !== undefined && <AppText>{note}</AppText>}
  </View>
);

/**
 * The bar depends on `undefined`, not on zero: a used-up limit still gets its track, with a fill
 * of no width.
 */
function Row({ label, value, remainingPercent }: LimitsStatusRow) {
  const colors = useAppTheme();
  // Rounded for the text only: with 33.4 left, the text says 33 while the bar keeps the exact
  // width.
  const percent = remainingPercent?.toFixed(0) ?? "";
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <AppText weight={500} style={styles.label}>
          {label}
        </AppText>
        <AppText weight={600}>{value}</AppText>
      </View>
      {remainingPercent !== undefined && (
        <>
          <View style={[styles.bar, { backgroundColor: colors.chartTrack }]}>
            <View
              style={[
                styles.bar,
                { width: `${remainingPercent}%`, backgroundColor: colors.iconSecondary },
              ]}
            />
          </View>
          <AppText size="small" color="textSecondary">
            {translateWith(
              "USER.LIMITS_STATUS_DIALOG.BODY.REMAINING_LABEL",
              { percent },
              (text) => `${text} ${percent}%`,
            )}
          </AppText>
        </>
      )}
    </View>
  );
}

/**
 * `bar` styles both the track and the fill inside it, so the two keep the same height and corners.
 */
const styles = StyleSheet.create({
  sections: { alignSelf: "stretch", gap: 16, marginTop: 12 },
  section: { gap: 8 },
  row: { gap: 4 },
  line: { flexDirection: "row", gap: 8 },
  label: { flex: 1 },
  bar: { height: 4, borderRadius: 2 },
});
