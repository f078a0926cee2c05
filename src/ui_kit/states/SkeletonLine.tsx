import { StyleSheet, View } from "react-native";
import type { TextSize } from "@/core/theme/typography";
import { AppText } from "../text/AppText";
import { SkeletonBlock } from "./SkeletonBlock";

interface Props {
  readonly size: TextSize;
  readonly width: number;
  readonly maxFontSizeMultiplier?: number;
}

/** Placeholder for a line of text with exactly the same height, also with large fonts. */
export const SkeletonLine = ({ size, width, maxFontSizeMultiplier }: Props) => (
  <View style={{ width }}>
    <AppText size={size} maxFontSizeMultiplier={maxFontSizeMultiplier}>
      {"\u200b"}
    </AppText>
    <SkeletonBlock radius={4} style={styles.block} />
  </View>
);

const styles = StyleSheet.create({
  block: { position: "absolute", top: 2, bottom: 2, start: 0, end: 0 },
});
