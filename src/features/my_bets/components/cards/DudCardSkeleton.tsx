/*
 * Draws six grey placeholder cards, each with five rows of blocks in the place of texts. It takes
 * no props and reads only the surface colour from the theme.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SkeletonBlock } from "@/ui_kit/SkeletonBlock";
import { repeat, SkeletonPage, Spread } from "@/ui_kit/skeletons/skeletonParts";

/** Placed bets that are on their way. */
export function DudCardSkeleton() {
  const { surface: backgroundColor } = useAppTheme();
  return (
    <SkeletonPage>
      {repeat(6, () => (
        <View style={[styles.card, { backgroundColor }]}>
          <SkeletonBlock width={96} height={14} radius={4} />
          <Spread>
            <SkeletonBlock width={88} height={12} radius={4} />
            <SkeletonBlock width={104} height={12} radius={4} />
          </Spread>
          <SkeletonBlock width={64} height={14} radius={4} />
          <Spread>
            <SkeletonBlock width={120} height={14} radius={4} />
            <SkeletonBlock width={40} height={14} radius={4} />
          </Spread>
          <Spread>
            <SkeletonBlock width={48} height={12} radius={4} />
            <SkeletonBlock width={64} height={12} radius={4} />
          </Spread>
        </View>
      ))}
    </SkeletonPage>
  );
}

/**
 * Side margin, padding and radius are the same as in the card style of `DudCard`. Change them
 * together, or the edges of the cards will jump when the bets arrive. The gap of 12 separates the
 * five rows.
 */
const styles = StyleSheet.create({
  card: { gap: 12, marginHorizontal: 8, padding: 8, borderRadius: 5 },
});
