/*
 * Stacks a small title above its children with even gaps, which gives the galleries their common
 * layout.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { AppText } from "../text/AppText";

interface Props {
  readonly title: string;
  readonly children: ReactNode;
}

/** One kind of component in all its states. */
export function GallerySection({ title, children }: Props) {
  return (
    <View style={styles.section}>
      <AppText size="small" weight={600} color="textSecondary" style={styles.title}>
        {title}
      </AppText>
      {children}
    </View>
  );
}

/**
 * Only the title has side padding. Inside EdgeToEdge it therefore keeps 8 from the edge while the
 * children use the full width.
 */
const styles = StyleSheet.create({
  section: { gap: 8, paddingBottom: 16 },
  title: { paddingHorizontal: 8 },
});
