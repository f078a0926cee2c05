import { StyleSheet, View } from "react-native";
import type { ChapterKind } from "@/features/quick_links/components/ChapterKind";
import { KindButton } from "@/features/quick_links/components/KindButton";

interface Props {
  readonly kind: ChapterKind;
  readonly place: string;
}

/**
 * A button that is a section of the home page by itself. Renders nothing if this site doesn't have it.
 */
export function SingleButton({ kind, place }: Props) {
  if (!kind.isShown?.(place)) return null;
  return (
    <View style={styles.section}>
      <KindButton kind={kind} place={place} />
    </View>
  );
}

const styles = StyleSheet.create({ section: { marginTop: 8, paddingHorizontal: 8 } });
