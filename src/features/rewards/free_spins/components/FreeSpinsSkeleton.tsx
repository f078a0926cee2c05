/*
 * Draws three placeholder cards with the measures of `FreeSpinCard`: a picture of 112 by 88 beside
 * three lines of text, with 8 as padding and gap. With `withButton`, a block 40 high is added to
 * each card, so the height matches cards that have a claim button.
 */
import { StyleSheet, View } from "react-native";
import { Row, repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

interface Props {
  /** Below those that can be claimed stands a button. */
  readonly withButton: boolean;
}

export const FreeSpinsSkeleton = ({ withButton }: Props) => (
  <SkeletonPage style={styles.list}>
    {repeat(3, () => (
      <View style={styles.card}>
        <Row>
          <SkeletonBlock width={112} height={88} radius={5} />
          <View style={styles.lines}>
            <SkeletonBlock width={80} height={18} radius={3} />
            <SkeletonBlock width={160} height={14} radius={3} />
            <SkeletonBlock width={130} height={12} radius={3} />
          </View>
        </Row>
        {withButton && <SkeletonBlock height={40} radius={5} />}
      </View>
    ))}
  </SkeletonPage>
);

const styles = StyleSheet.create({
  list: { gap: 0 },
  card: { gap: 8, padding: 8 },
  lines: { gap: 8 },
});
