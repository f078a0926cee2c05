/*
 * Draws a push button from a named look: the look gives colour roles, the theme turns them into
 * colours, and the fading hooks pass those on to the animated body and text. The tap area around
 * it decides whether a tap counts; the button only tells it when to ignore taps. Loading swaps the
 * content for a spinner and blocks taps, but the colours follow `isEnabled` alone, so a loading
 * button doesn't look disabled.
 */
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
  /** If `undefined`, the background shows through. */
  readonly fill?: ColorRole;
  readonly text: ColorRole;
  readonly border?: ColorRole;
  /**
   * Role of the spinner's colour. Looks without it use `text`, so `secondary` has a spinner in
   * `onAccent`.
   */
  readonly loader?: ColorRole;
}

/** The variants of a button, by purpose. */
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
  /** Shown after the text. If both don't fit on one line, the button gets a second one. */
  readonly amount?: string;
  /** Lets the text wrap, for texts that name an amount. */
  readonly takesLines?: boolean;
  /** A smaller variant for bars with little room. */
  readonly isCompact?: boolean;
  readonly style: CustomButtonStyle;
  readonly isEnabled?: boolean;
  readonly isLoading?: boolean;
  /**
   * Without it, the tap area is disabled, though the button keeps its enabled colours.
   */
  readonly onTap?: () => void;
  /** Shown before the text; its size should be 20. */
  readonly icon?: ReactNode;
}

/**
 * Used where a look has no fill or border, so that the fading hooks get a colour in each render.
 */
const transparent = "#00000000";

/** The standard push button. While disabled or loading, it ignores taps. */
export function CustomButton(props: Props) {
  const { text, amount, style, isEnabled = true, isLoading = false, ...rest } = props;
  // What remains in `press` goes to the tap area unchanged. `isLoading` must stay out of it: the
  // tap area would replace the content with a spinner of its own.
  const { takesLines = amount !== undefined, isCompact = false, onTap, icon, ...press } = rest;
  const colors = useAppTheme();
  const leftToRight = useLeftToRight();
  // The wider type is needed because `satisfies` keeps the exact type of each entry, and
  // `outline`, for one, has no `fill` to read.
  const look: Look = buttonLooks[style];
  // An outlined button stays without a fill when it's disabled.
  const isHollow = style === "outline";
  // A disabled `primary` gets the fill `disabledFill` and no visible border; a disabled `outline`
  // gets no fill, and `disabledFill` as its border.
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

/**
 * The border of 1 is there in every look, if only transparent, so that a change of look doesn't
 * shift the content. At the default text size, two lines and the borders take 2 * 18 + 2 = 38 of
 * the 40; `minHeight` lets the button grow when larger text needs more.
 */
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
  // Two such lines fit into the button's usual height.
  lines: { lineHeight: 18, textAlign: "center" },
});
