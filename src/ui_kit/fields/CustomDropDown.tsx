/*
 * Shows a chosen value, or a hint, in a box that looks like an input, and leaves the choosing to
 * its caller. A tap runs `choose`, which opens the options and resolves with the choice; the
 * result goes to `onChanged`, and the new text appears once the parent passes the new `value`. The
 * component has no state for the value, so it stays the same until then.
 */
import { Animated, StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { colorFade, useFadingColor } from "../motion/useFadingColor";
import { AppIcon, type IconName } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";
import { FieldError } from "./FieldError";
import { FieldLabel } from "./FieldLabel";

interface Props<Value> {
  readonly value: Value | undefined;
  /**
   * Not called while there is no value. The result is also part of the test id and of the label
   * for screen readers.
   */
  readonly textOf: (value: Value) => string;
  /** Opens the options. Resolves with `undefined` if the player goes back. */
  readonly choose: () => Promise<Value | undefined>;
  /**
   * Can get the value that is already set: `CustomDateField`, for one, resolves `choose` with it
   * when the player goes back.
   */
  readonly onChanged: (value: Value) => void;
  readonly label?: string;
  readonly hint?: string;
  readonly errorText?: string;
  readonly isEnabled?: boolean;
  /** Replaces the arrow, if a tap opens more than a list. */
  readonly icon?: IconName;
  /** Without a border the field shows no error either. */
  readonly hasBorder?: boolean;
  readonly isCentred?: boolean;
  /** As wide as its text, instead of its parent. */
  readonly isNarrow?: boolean;
  /**
   * With 1 the box has the fixed `height`. With another number it grows with its text, and
   * `height` is ignored.
   */
  readonly maxLines?: number;
  readonly height?: number;
  readonly labelTestID?: string;
  readonly testID?: string;
}

/** A field whose value is chosen from a list on a page of its own. */
export function CustomDropDown<Value>(props: Props<Value>) {
  const { value, textOf, choose, onChanged, label, hint = "", errorText, isEnabled = true } = props;
  const { icon, hasBorder = true, isCentred, isNarrow, maxLines = 1, height = 40 } = props;
  const colors = useAppTheme();
  // Compares with `undefined` so that values such as 0 or false still count as chosen.
  const text = value === undefined ? undefined : textOf(value);
  // Decides both the border colour and the line below, so the two can't disagree.
  const shownError = hasBorder ? errorText : undefined;
  const fill = isEnabled ? "inputFill" : "dropDownDisabledFill";
  // Without an error the border has the colour of the fill and can't be seen. It keeps its width,
  // so the box doesn't change size when an error appears.
  const borderColor = useFadingColor(colors[shownError ? "inputErrorBorder" : fill]);

  // The value is passed on only after `choose` resolves. `undefined` leaves the field as it was,
  // while 0, false or an empty string is a choice like others.
  const open = async () => {
    const chosen = await choose();
    if (chosen !== undefined) onChanged(chosen);
  };

  return (
    <View style={isNarrow && styles.narrow}>
      {label !== undefined && (
        <FieldLabel
          text={label}
          color={isEnabled ? "inputLabel" : "dropDownDisabledLabel"}
          testID={props.labelTestID}
        />
      )}
      <CustomTapArea
        label={[label, text ?? hint].filter(Boolean).join(", ")}
        isEnabled={isEnabled}
        hitSlop={2}
        // Until the next page covers the field, a second tap would open it twice.
        allowsRapidTaps={false}
        onTap={open}
        testID={props.testID}
      >
        <Animated.View
          style={[
            styles.box,
            colorFade,
            maxLines === 1 ? { height } : styles.tall,
            { backgroundColor: colors[fill], borderColor },
          ]}
        >
          <AppText
            size={text === undefined && !icon ? "body" : "title"}
            color={colorOf(text !== undefined, isEnabled)}
            numberOfLines={maxLines}
            maxFontSizeMultiplier={1.2}
            testID={`CustomDropDown_Text_${text ?? hint}`}
            style={[styles.text, isCentred && styles.centred]}
          >
            {text ?? hint}
          </AppText>
          <View style={styles.arrow}>
            <AppIcon
              name={icon ?? "chevronDown"}
              size={icon ? 20 : 12}
              color={isEnabled ? "iconSecondary" : "dropDownDisabledIcon"}
            />
          </View>
        </Animated.View>
      </CustomTapArea>
      <FieldError text={shownError} />
    </View>
  );
}

/**
 * Being disabled takes precedence: a chosen value and a hint then have the same colour.
 */
function colorOf(hasValue: boolean, isEnabled: boolean) {
  if (!isEnabled) return "dropDownDisabledText";
  return hasValue ? "inputText" : "inputHint";
}

const styles = StyleSheet.create({
  narrow: { alignSelf: "flex-start" },
  box: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingStart: 8,
    borderWidth: 1,
    borderRadius: 5,
  },
  tall: { paddingVertical: 6 },
  text: { flexGrow: 1, flexShrink: 1 },
  centred: { textAlign: "center" },
  arrow: { width: 28, alignItems: "center" },
});
