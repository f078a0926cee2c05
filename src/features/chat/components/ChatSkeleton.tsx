/*
 * Stacks three message-sized blocks, the middle one at the opposite side, over a block for the
 * input, all packed at the bottom as in a chat scrolled to its newest message.
 */
import { StyleSheet, View } from "react-native";
import { SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/** The skeleton of a chat: messages, and the field to write in. */
export const ChatSkeleton = () => (
  <SkeletonPage style={styles.page}>
    <SkeletonBlock width="70%" height={56} radius={10} />
    <SkeletonBlock width="60%" height={40} radius={10} style={styles.own} />
    <SkeletonBlock width="70%" height={72} radius={10} />
    <View style={styles.field}>
      <SkeletonBlock height={40} radius={5} />
    </View>
  </SkeletonPage>
);

/**
 * Gap and margin add up: the field stands 20 below the last message.
 */
const styles = StyleSheet.create({
  page: { justifyContent: "flex-end", gap: 12, padding: 8 },
  own: { alignSelf: "flex-end" },
  field: { marginTop: 8 },
});
