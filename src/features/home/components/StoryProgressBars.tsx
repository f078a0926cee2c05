import { Animated, StyleSheet, View } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface Props {
  readonly count: number;
  /** The current story's place in the group, from 0. */
  readonly index: number;
  /** How much of the current story is over, from 0 to 1. */
  readonly progress: Animated.Value;
}

/** One stroke for each story of a group. */
export function StoryProgressBars({ count, index, progress }: Props) {
  const { storyText, disabledFill } = useAppTheme();
  const transformOrigin = useIsRightToLeft() ? "right" : "left";
  return (
    <View accessible role="img" aria-label={`${index + 1}/${count}`} style={styles.row}>
      {Array.from({ length: count }, (_, story) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a stroke is its place.
          key={story}
          style={[styles.stroke, { backgroundColor: disabledFill }]}
        >
          {story <= index && (
            <Animated.View
              style={[
                styles.fill,
                { backgroundColor: storyText, transformOrigin },
                story === index && { transform: [{ scaleX: progress }] },
              ]}
            />
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 4, paddingHorizontal: 8 },
  stroke: { flex: 1, height: 2 },
  fill: { flex: 1 },
});
