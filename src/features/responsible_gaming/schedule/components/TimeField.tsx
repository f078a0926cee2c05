/*
 * Draws a time of day in a box that can be tapped, or a hint while there's none, with room for an
 * error below. Choosing the time is up to the caller, through `onTap`. The width is exported too,
 * so that headings above the fields can line up with them.
 */
import { Animated, StyleSheet, useWindowDimensions, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { TimeOfDay } from "@/core/time/TimeOfDay";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { FieldError } from "@/ui_kit/fields/FieldError";
import { colorFade, useFadingColor } from "@/ui_kit/motion/useFadingColor";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /** For screen readers: the day, and whether it's the start or the end. */
  readonly name: string;
  readonly value?: TimeOfDay;
  readonly hint: string;
  readonly errorText?: string;
  readonly onTap: () => void;
}

/** The smallest phones need the room for the names of the days. */
export const useTimeFieldWidth = () => (useWindowDimensions().width < 360 ? 88 : 104);

/**
 * Pads both parts, so 8 hours and 5 minutes give "08:05".
 */
export const formatTimeOfDay = ({ hour, minute }: TimeOfDay): string =>
  [hour, minute].map((value) => String(value).padStart(2, "0")).join(":");

/** A time of day. It's chosen on a sheet. */
export function TimeField({ name, value, hint, errorText, onTap }: Props) {
  const { inputFill: backgroundColor, inputErrorBorder } = useAppTheme();
  // Without an error the border has the colour of the fill: it can't be seen but keeps its width,
  // so the box doesn't change size when an error appears.
  const borderColor = useFadingColor(errorText ? inputErrorBorder : backgroundColor);
  const width = useTimeFieldWidth();
  // Midnight counts as a value as well, since it's an object and not the number 0.
  const text = value && formatTimeOfDay(value);
  return (
    <View style={{ width }}>
      <CustomTapArea
        label={[name, text].filter(Boolean).join(", ")}
        allowsRapidTaps={false}
        onTap={onTap}
      >
        <Animated.View style={[styles.box, colorFade, { backgroundColor, borderColor }]}>
          <AppText
            size="title"
            color={value ? "inputText" : "inputHint"}
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
          >
            {text ?? hint}
          </AppText>
        </Animated.View>
      </CustomTapArea>
      <FieldError text={errorText} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 40,
    justifyContent: "center",
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 5,
  },
});
