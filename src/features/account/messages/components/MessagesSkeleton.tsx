/*
 * Stands in for the inbox with eight bordered blocks, whose side padding and bottom border match
 * those of the real message rows.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { repeat, SkeletonPage, Spread } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/** Placeholders for messages: a subject with its time, and two lines of text. */
export function MessagesSkeleton() {
  const { divider: borderColor } = useAppTheme();
  return (
    <SkeletonPage style={styles.page}>
      {repeat(8, () => (
        <View style={[styles.message, { borderColor }]}>
          <Spread>
            <SkeletonBlock width={180} height={14} radius={3} />
            <SkeletonBlock width={40} height={12} radius={3} />
          </Spread>
          <SkeletonBlock height={12} radius={3} />
          <SkeletonBlock width="60%" height={12} radius={3} />
        </View>
      ))}
    </SkeletonPage>
  );
}

/**
 * No gap between the messages, because each brings its own vertical padding and border, as in the
 * real list; a gap would detach the borders from the rows.
 */
const styles = StyleSheet.create({
  page: { gap: 0 },
  message: { gap: 6, paddingHorizontal: 16, paddingVertical: 14, borderBottomWidth: 1 },
});
