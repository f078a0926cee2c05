/*
 * Shows the current page among its neighbours, as strokes or, above eight pages, as a number, with
 * a button on each side to step by one. The parent owns the index: a tap only calls `onChanged`,
 * and the highlighted stroke follows when the new `index` comes back. The pages don't loop, so
 * each end disables and hides the button that would lead past it.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";

interface Props {
  readonly count: number;
  /** The first is 0. */
  readonly index: number;
  /**
   * Gets `index` - 1 or `index` + 1. With 5 pages, the previous button is off at 0 and the next
   * one at 4, so there is nothing to wrap.
   */
  readonly onChanged: (index: number) => void;
}

/** More strokes than this can't be counted at a glance. */
const mostStrokes = 8;

/** Below pages that are as wide as the screen: which one it is, and the ways to its neighbours. */
export function PagingStrokes({ count, index, onChanged }: Props) {
  const { storyText, disabledFill } = useAppTheme();
  // For index 0 of 4 this is "1/4": the label of the strokes, or the visible text in their place.
  const position = `${index + 1}/${count}`;
  return (
    <View style={styles.row}>
      <CustomTapArea
        label={translate("PAGING.PREVIOUS")}
        isEnabled={index > 0}
        onTap={() => onChanged(index - 1)}
        style={[styles.way, index === 0 && styles.noWay]}
      >
        <AppIcon name="chevronBack" size={20} color="iconSecondary" />
      </CustomTapArea>
      {count > mostStrokes ? (
        <AppText weight={600}>{position}</AppText>
      ) : (
        <View role="img" aria-label={position} style={styles.strokes}>
          {Array.from({ length: count }, (_, page) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a stroke is its place.
              key={page}
              style={[
                styles.stroke,
                { backgroundColor: page === index ? storyText : disabledFill },
              ]}
            />
          ))}
        </View>
      )}
      <CustomTapArea
        label={translate("PAGING.NEXT")}
        isEnabled={index < count - 1}
        onTap={() => onChanged(index + 1)}
        style={[styles.way, index === count - 1 && styles.noWay]}
      >
        <AppIcon name="chevronForward" size={20} color="iconSecondary" />
      </CustomTapArea>
    </View>
  );
}

/**
 * The hidden button only loses its opacity, not its size, so the strokes stay in the middle when
 * the first or last page is reached.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  way: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  noWay: { opacity: 0 },
  strokes: { flexDirection: "row", gap: 4 },
  stroke: { width: 16, height: 2 },
});
