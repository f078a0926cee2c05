/*
 * Draws a row of boxes that only display the code, with a transparent text field on top that takes
 * all input. The code itself belongs to the parent: each change is cleaned, passed to `onChanged`
 * and comes back as `value`. Only the focus is kept here, to mark the box that is next.
 */
import { useState } from "react";
import { StyleSheet, TextInput, View } from "react-native";
import { toLatinDigits } from "@/core/formats/toLatinDigits";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { bareInput } from "@/ui_kit/fields/bareInput";
import { AppText } from "@/ui_kit/text/AppText";
import { useDigitRow } from "./useDigitRow";

interface Props {
  readonly name: string;
  readonly length: number;
  readonly value: string;
  /**
   * Gets Latin digits only, at most `length` of them. With a length of 6, a pasted "12 34-567"
   * arrives as "123456". Other digits are converted before the filter, because `\D` would remove
   * them.
   */
  readonly onChanged: (digits: string) => void;
  readonly onSubmitted?: () => void;
  readonly autoFocus?: boolean;
}

/**
 * Used for the text, the background and the selection of the input, so that its own digits don't
 * show over those in the boxes.
 */
const unseen = "transparent";

/** A code with a box for each digit. The phone offers the code that it has received. */
export function OneTimeCodeInput(props: Props) {
  const { name, length, value, onChanged, onSubmitted, autoFocus = true } = props;
  const colors = useAppTheme();
  const [isFocused, setFocused] = useState(false);
  const flexDirection = useDigitRow();
  // The box to mark is the first empty one: with 3 of 6 digits it's place 3, the fourth box. A
  // full code would give 6, which has no box, so the last place, 5, stays marked.
  const next = Math.min(value.length, length - 1);
  return (
    <View style={[styles.row, { flexDirection }]}>
      {[...Array(length).keys()].map((place) => {
        // The other boxes have a border too, in the colour of their filling. So the mark can move
        // without changing the size of a box.
        const borderColor = colors[isFocused && place === next ? "inputBorder" : "inputFill"];
        return (
          <View
            key={place}
            aria-hidden
            style={[styles.box, { backgroundColor: colors.inputFill, borderColor }]}
          >
            <AppText size="headline" weight={600} maxFontSizeMultiplier={1.2}>
              {value[place]}
            </AppText>
          </View>
        );
      })}
      {/* One invisible input covers all boxes, so that pasting, autofill and deleting work as usual. */}
      <TextInput
        aria-label={name}
        value={value}
        onChangeText={(text) => onChanged(toLatinDigits(text).replace(/\D/g, "").slice(0, length))}
        onSubmitEditing={onSubmitted}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        autoFocus={autoFocus}
        inputMode="numeric"
        autoComplete="one-time-code"
        returnKeyType="done"
        caretHidden
        selectionColor={unseen}
        style={[StyleSheet.absoluteFill, styles.input, bareInput(unseen)]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8 },
  box: {
    flex: 1,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 5,
  },
  input: { color: unseen, backgroundColor: unseen, fontSize: 16 },
});
