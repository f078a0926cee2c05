/*
 * Shows a short label in a coloured box that acts as a radio button or, with `isOneOfMany`, as a
 * checkbox. It holds no selection itself: a tap calls the parent, and the colours follow
 * `isSelected`.
 */
import type { ReactNode } from "react";
import { Animated, StyleSheet } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { colorFade, useFadingColor } from "../motion/useFadingColor";
import { AppText } from "../text/AppText";

interface Props {
  readonly label: string;
  /** A small picture before the label. */
  readonly leading?: ReactNode;
  /**
   * Also decides whether a tap counts: a selected radio chip ignores it, while a selected checkbox
   * chip reports it so that the parent can deselect it.
   */
  readonly isSelected: boolean;
  /** Not called for a chip that is already selected, unless `isOneOfMany`. */
  readonly onSelect: () => void;
  /** Whether several chips can be selected at once. */
  readonly isOneOfMany?: boolean;
  readonly testID?: string;
}

/** One of several short choices. */
export function OptionChip(props: Props) {
  const { label, leading, isSelected, onSelect, isOneOfMany, testID } = props;
  const colors = useAppTheme();
  // Only the fill fades; the text colour switches at once.
  const fill = useFadingColor(colors[isSelected ? "filterChipSelectedFill" : "chipFill"]);
  return (
    <CustomTapArea
      testID={testID}
      role={isOneOfMany ? "checkbox" : "radio"}
      aria-checked={isSelected}
      hitSlop={{ top: 6, bottom: 6, left: 4, right: 4 }}
      onTap={() => (isOneOfMany || !isSelected) && onSelect()}
    >
      <Animated.View style={[styles.chip, colorFade, { backgroundColor: fill }]}>
        {leading}
        <AppText
          weight={600}
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
          color={isSelected ? "filterChipSelectedText" : "filterChipText"}
        >
          {label}
        </AppText>
      </Animated.View>
    </CustomTapArea>
  );
}

/**
 * The height is fixed, so the label is kept to one line and its font scaling is capped at 1.2.
 * With the `hitSlop`, the touch area is 6 + 32 + 6 = 44 high.
 */
const styles = StyleSheet.create({
  chip: {
    height: 32,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 5,
  },
});
