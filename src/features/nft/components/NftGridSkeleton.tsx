/*
 * Draws four placeholder cards in two rows of two, with blocks for the picture, price, name and
 * button of a collection.
 */
import { StyleSheet, View } from "react-native";
import { Row, repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/** Collections, two in a row. */
export const NftGridSkeleton = () => (
  <SkeletonPage style={styles.page}>
    {repeat(2, () => (
      <Row>
        {repeat(2, () => (
          <View style={styles.card}>
            <SkeletonBlock height={128} radius={5} />
            <SkeletonBlock width="50%" height={16} radius={3} />
            <SkeletonBlock width="80%" height={12} radius={3} />
            <SkeletonBlock height={40} radius={5} />
          </View>
        ))}
      </Row>
    ))}
  </SkeletonPage>
);

/**
 * `flex: 1` splits a row evenly between its two cards; their gap of 8 is the one that
 * `NftCollectionCard` uses.
 */
const styles = StyleSheet.create({ page: { gap: 16, padding: 8 }, card: { flex: 1, gap: 8 } });
