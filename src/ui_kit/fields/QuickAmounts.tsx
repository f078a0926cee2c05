/*
 * Shows a grid of amounts that fill in a text field, and marks the one that the field holds now.
 * The field's text is the only state: a tap passes a new text to `onChosen`, and the next `value`
 * decides which button is marked. Amounts that break a bound only look different, and an optional
 * last button empties the field.
 */
import { Animated, StyleSheet, View } from "react-native";
import { formatExactly } from "@/core/formats/formatExactly";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { colorFade, useFadingColor } from "../motion/useFadingColor";
import { AppText } from "../text/AppText";
import { type AmountBounds, findBrokenBound } from "./findBrokenBound";

interface Props {
  readonly amounts: readonly Amount[];
  /** The text of the field that the buttons fill in. */
  readonly value: string;
  readonly onChosen: (text: string) => void;
  readonly hasClearButton?: boolean;
  /**
   * Amounts outside are paler, since they'd fail. They can still be tapped: the field then shows why.
   */
  readonly bounds?: AmountBounds;
}

/** Buttons with common amounts, three in a row. */
export function QuickAmounts({ amounts, value, onChosen, hasClearButton, bounds }: Props) {
  // It's `undefined` when the text isn't an amount, and then no button is marked.
  const current = readAmount(value);
  return (
    <View role="radiogroup" style={styles.grid}>
      {amounts.map((amount) => {
        // Serves as the key too, so the amounts must differ from each other. A tap passes on this
        // plain text, not the formatted label.
        const text = String(amount);
        // Compares numbers instead of texts, so that a typed "10.0" also marks the button for 10.
        const isChosen = current !== undefined && readAmount(amount)?.eq(current) === true;
        const label = formatExactly(amount, 0) || text;
        return (
          <Cell
            key={text}
            text={label}
            isChosen={isChosen}
            isPale={bounds && findBrokenBound(text, bounds) !== undefined}
            onTap={() => onChosen(text)}
          />
        );
      })}
      {hasClearButton && <Cell text={translate("FIELDS.CLEAR")} onTap={() => onChosen("")} />}
    </View>
  );
}

interface CellProps {
  readonly text: string;
  /** `undefined` for a button that doesn't choose an amount. */
  readonly isChosen?: boolean;
  readonly isPale?: boolean;
  readonly onTap: () => void;
}

function Cell({ text, isChosen, isPale, onTap }: CellProps) {
  const colors = useAppTheme();
  // Being pale matters only while the button isn't chosen: the chosen colours win, even for an
  // amount outside the bounds.
  const usualFill = isPale ? "surface" : "chipFill";
  const fill = useFadingColor(colors[isChosen ? "filterChipSelectedFill" : usualFill]);
  const textColor = isPale ? "faintText" : "filterChipText";
  // For `undefined` this is `false`, and spreading that adds nothing, so the clear button doesn't
  // count as a radio button. An amount that isn't chosen has `false` instead, and stays an
  // unchecked one.
  const choice = isChosen !== undefined && ({ role: "radio", "aria-checked": isChosen } as const);
  return (
    <CustomTapArea {...choice} onTap={onTap} style={styles.cell}>
      <Animated.View style={[styles.body, colorFade, { backgroundColor: fill }]}>
        <AppText
          weight={600}
          color={isChosen ? "filterChipSelectedText" : textColor}
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
        >
          {text}
        </AppText>
      </Animated.View>
    </CustomTapArea>
  );
}

/**
 * Three cells take 99.99% of the width, so they fit in a row. The negative margin makes up for the
 * padding of the outer cells, which aligns the buttons with the field's edges.
 */
const styles = StyleSheet.create({
  // Padding instead of gaps: so the touch targets are 48 high.
  grid: { flexDirection: "row", flexWrap: "wrap", marginTop: 4, marginHorizontal: -4 },
  cell: { width: "33.33%", padding: 4 },
  body: { height: 40, alignItems: "center", justifyContent: "center", borderRadius: 5 },
});
