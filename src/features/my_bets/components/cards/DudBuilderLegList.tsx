/*
 * Draws the legs of a bet builder's bet as a column of rows, each with a status icon on the left
 * and the outcome above its market on the right. The list tells each row whether it is the last
 * one, and the other rows draw a thread from their icon down to the next. The rows hold no state:
 * icon and colour come from the selection's status, and the texts from the selection.
 */
import { StyleSheet, View } from "react-native";
import type { DudRecordSelection } from "@/core/bets/DudRecord";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { placedMarket, placedOutcome } from "./placedTexts";
import { statusLook } from "./statusLooks";

interface Props {
  readonly selections: readonly DudRecordSelection[];
}

/** Outcomes of one game with a combined price, connected by a vertical line. */
export const DudBuilderLegList = ({ selections }: Props) => (
  <View style={styles.list}>
    {selections.map((selection, index) => (
      <DudBuilderLeg
        key={selection.selectionId}
        selection={selection}
        isLast={index === selections.length - 1}
      />
    ))}
  </View>
);

interface LegProps {
  readonly selection: DudRecordSelection;
  /**
   * The last leg gets neither thread nor bottom padding, so a list of one leg shows no line.
   */
  readonly isLast: boolean;
}

function DudBuilderLeg({ selection, isLast }: LegProps) {
  const { mutedBorder: backgroundColor } = useAppTheme();
  const { icon, iconColor } = statusLook(selection.status);
  return (
    <View style={styles.leg} testID={`DudBuilderLeg_${selection.selectionId}`}>
      <View style={styles.marks}>
        <AppIcon name={icon} size={16} color={iconColor} />
        {!isLast && <View style={[styles.thread, { backgroundColor }]} />}
      </View>
      <View style={[styles.texts, !isLast && styles.gap]}>
        <AppText weight={600}>{placedOutcome(selection)}</AppText>
        <AppText size="small" color="textSecondary">
          {placedMarket(selection)}
        </AppText>
      </View>
    </View>
  );
}

/**
 * The space between legs is padding inside `texts`, not a gap in `list`. The row stretches `marks`
 * to the same height, so `thread` with its `flex: 1` also spans that space. With a gap between the
 * rows, the line would be broken.
 */
const styles = StyleSheet.create({
  list: { paddingVertical: 8 },
  leg: { flexDirection: "row", gap: 8 },
  // Centres the status icon on the first line of text, which is 20 high.
  marks: { width: 16, alignItems: "center", paddingTop: 2, gap: 4 },
  thread: { flex: 1, width: 1, marginBottom: 2 },
  texts: { flex: 1 },
  gap: { paddingBottom: 8 },
});
