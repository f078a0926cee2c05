/*
 * Draws a filled button in one of three looks and leaves the press itself to `CustomTapArea`. The
 * look gives the colours of ground and text, which a disabled button replaces with neutral ones,
 * while a loading button keeps its ground and shows a spinner instead of the text.
 */
import { ActivityIndicator, StyleSheet } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "./AppText";
import { CustomTapArea } from "./CustomTapArea";

/**
 * `satisfies` checks the colour roles but keeps the keys literal, so `CustomButtonStyle` follows
 * from this table and a new look needs no second entry.
 */
const looks = {
  primary: { fill: "positive", text: "onPositive" },
  secondary: { fill: "accent", text: "onAccent" },
  grey: { fill: "greyButtonFill", text: "greyButtonText" },
} satisfies Record<string, { fill: ColorRole; text: ColorRole }>;

export type CustomButtonStyle = keyof typeof looks;

interface Props {
  readonly text: string;
  readonly style: CustomButtonStyle;
  readonly isEnabled?: boolean;
  readonly isLoading?: boolean;
  /**
   * Without it the button can't be pressed either, though it keeps its enabled colours.
   */
  readonly onTap?: () => void;
}

/** The one push button. A disabled or loading one ignores taps. */
export function CustomButton({ text, style, isEnabled = true, isLoading = false, onTap }: Props) {
  const colors = useAppTheme();
  const look = looks[style];
  return (
    <CustomTapArea
      label={text}
      disabled={!isEnabled || isLoading}
      onTap={onTap}
      hitSlop={2}
      style={[styles.body, { backgroundColor: colors[isEnabled ? look.fill : "disabledFill"] }]}
    >
      {isLoading ? (
        <ActivityIndicator size={16} color={colors[look.text]} />
      ) : (
        <AppText
          size="title"
          weight={600}
          color={isEnabled ? look.text : "disabledText"}
          numberOfLines={1}
        >
          {text}
        </AppText>
      )}
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  body: {
    height: 40,
    paddingHorizontal: 16,
    borderRadius: 5,
    alignItems: "center",
    justifyContent: "center",
  },
});
