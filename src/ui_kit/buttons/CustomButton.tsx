import type { ComponentProps, ReactNode } from "react";
import { Animated, StyleSheet } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { textStyle } from "@/core/theme/typography";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { colorFade, useFadingColor } from "../motion/useFadingColor";
import { Spinner } from "../states/Spinner";
import { useLeftToRight } from "../text/useLeftToRight";
import { CustomTapArea } from "./CustomTapArea";

interface Look {
  /** None: the ground shows through. */
  readonly fill?: ColorRole;
  readonly text: ColorRole;
  readonly border?: ColorRole;
  readonly loader?: ColorRole;
}

/** The looks of a button by what it is for. */
export const buttonLooks = {
  primary: { fill: "positive", text: "onPositive", loader: "primaryButtonLoader" },
  secondary: { fill: "accent", text: "onAccent" },
  grey: { fill: "greyButtonFill", text: "greyButtonText" },
  selected: { fill: "selectedButtonFill", text: "selectedButtonText", border: "positive" },
  outline: { text: "accentText", border: "accent" },
  outlineGreen: { text: "positive", border: "positive" },
  transparent: { text: "textPrimary" },
  filter: { fill: "filterButtonFill", text: "filterButtonText" },
  filterDisabled: { fill: "filterDisabledButtonFill", text: "filterDisabledButtonText" },
  dudSlipActivated: { fill: "dudSlipActivatedFill", text: "dudSlipActivatedText" },
  cashout: { fill: "cashoutFill", text: "cashoutText" },
} satisfies Record<string, Look>;

export type CustomButtonStyle = keyof typeof buttonLooks;

interface Props
  extends Pick<ComponentProps<typeof CustomTapArea>, "allowsRapidTaps" | "onPressIn" | "testID"> {
  readonly text: string;
  /** Follows the text. Where a line has no room for both, they take another. */
  readonly amount?: string;
  /** The text itself names an amount, and may take another line for it. */
  readonly takesLines?: boolean;
  /** For bars where long words leave too little room. */
  readonly isCompact?: boolean;
  readonly style: CustomButtonStyle;
  readonly isEnabled?: boolean;
  readonly isLoading?: boolean;
  readonly onTap?: () => void;
  /** Stands before the text, 20 in size. */
  readonly icon?: ReactNode;
}

const transparent = "#00000000";

/** The one push button. A disabled or loading one ignores taps. */
export function CustomButton(props: Props) {
  const { text, amount, style, isEnabled = true, isLoading = false, ...rest } = props;
  const { takesLines = amount !== undefined, isCompact = false, onTap, icon, ...press } = rest;
  const colors = useAppTheme();
  const leftToRight = useLeftToRight();
  const look: Look = buttonLooks[style];
  // Outlined, it stays hollow when it is disabled.
  const isHollow = style === "outline";
  const fill = isEnabled || isHollow ? look.fill : "disabledFill";
  const border = isHollow && !isEnabled ? "disabledFill" : look.border;
  const fillColor = useFadingColor(fill ? colors[fill] : transparent);
  const borderColor = useFadingColor(border ? colors[border] : transparent);
  const color = useFadingColor(colors[isEnabled ? look.text : "disabledText"]);
  const hasAmount = amount !== undefined;

  return (
    <CustomTapArea
      {...press}
      label={hasAmount ? `${text} ${amount}` : text}
      isEnabled={isEnabled && !isLoading}
      aria-busy={isLoading || undefined}
      onTap={onTap}
      hitSlop={2}
    >
      <Animated.View
        style={[
          styles.body,
          isCompact && styles.compact,
          colorFade,
          { backgroundColor: fillColor, borderColor },
        ]}
      >
        {isLoading ? (
          <Spinner size={16} color={look.loader ?? look.text} />
        ) : (
          <>
            {icon}
            <Animated.Text
              testID={`CustomButton_${text}_(isEnabled=${isEnabled})`}
              numberOfLines={takesLines ? undefined : 1}
              maxFontSizeMultiplier={1.2}
              style={[
                textStyle(isCompact ? "small" : "title", 600),
                colorFade,
                { color },
                styles.text,
                takesLines && styles.lines,
              ]}
            >
              {hasAmount ? `${text} ${leftToRight(amount)}` : text}
            </Animated.Text>
          </>
        )}
      </Animated.View>
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  body: {
    minHeight: 40,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 5,
  },
  compact: { paddingHorizontal: 6 },
  text: { flexShrink: 1 },
  // Two of them fit into the usual height.
  lines: { lineHeight: 18, textAlign: "center" },
});
