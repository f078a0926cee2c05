/*
 * Draws a button at either end of a row and the position between them: a stroke for each page up
 * to eight pages, beyond that a text such as 3/12. It holds no state: a tap hands the neighbouring
 * index to `onChanged`, and the row only changes when the parent passes a new `index`. If
 * `isRound`, the parent has to wrap the index it gets.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";

interface Props {
  readonly count: number;
  /** From 0. */
  readonly index: number;
  /** Gets the new index; if `isRound`, it may be one step beyond either end. */
  readonly onChanged: (index: number) => void;
  /** Whether the pages loop. */
  readonly isRound?: boolean;
  readonly testIDs?: { readonly previous: string; readonly next: string };
}

/** With more pages, a number replaces the strokes. */
const maxStrokes = 8;

/** The page indicator below full-width pages, with buttons for the previous and next one. */
export function PageIndicator({ count, index, onChanged, isRound = false, testIDs }: Props) {
  const { storyText, disabledFill } = useAppTheme();
  // Counts from 1, unlike `index`: the third of 5 pages has index 2 and gives "3/5". It labels the
  // strokes, or is shown itself if there are too many.
  const position = `${index + 1}/${count}`;
  // Looping pages have a way on at both ends: with 5 pages, going back from index 0 gives -1, and
  // going on from index 4 gives 5.
  const hasPrevious = isRound || index > 0;
  // Without looping, a single page has neither way: 0 isn't above 0, nor below 1 - 1.
  const hasNext = isRound || index < count - 1;
  return (
    <View style={styles.row}>
      <CustomTapArea
        label={translate("PAGING.PREVIOUS")}
        isEnabled={hasPrevious}
        onTap={() => onChanged(index - 1)}
        testID={testIDs?.previous}
        style={[styles.way, !hasPrevious && styles.noWay]}
      >
        <AppIcon name="chevronBack" size={20} color="iconSecondary" />
      </CustomTapArea>
      {count > maxStrokes ? (
        <AppText weight={600}>{position}</AppText>
      ) : (
        <View accessible role="img" aria-label={position} style={styles.strokes}>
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
        isEnabled={hasNext}
        onTap={() => onChanged(index + 1)}
        testID={testIDs?.next}
        style={[styles.way, !hasNext && styles.noWay]}
      >
        <AppIcon name="chevronForward" size={20} color="iconSecondary" />
      </CustomTapArea>
    </View>
  );
}

/**
 * A way that leads nowhere turns transparent but keeps its 44 × 44. If it were removed,
 * `space-between` would move the strokes off the centre.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  way: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  noWay: { opacity: 0 },
  strokes: { flexDirection: "row", gap: 4 },
  stroke: { width: 16, height: 2 },
});
