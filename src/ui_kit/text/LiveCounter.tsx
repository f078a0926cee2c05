/*
 * Draws an amount on a coloured plate that has two forms, chosen by whether `name` is given.
 * Without it, the plate is 32 high and holds a title-sized amount; with it, the plate is 56 high
 * and shows the label above a bolder, headline-sized amount.
 */
import { StyleSheet, View } from "react-native";
import type { Amount } from "@/core/formats/readAmount";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AmountText } from "./AmountText";
import { AppText } from "./AppText";

interface Props {
  readonly value: Amount | undefined;
  /** A currency code. */
  readonly currency?: string;
  /** A label above the amount, if there are several counters in a row. */
  readonly name?: string;
  readonly testID?: string;
}

/** A live amount, such as a jackpot. */
export function LiveCounter({ value, currency, name, testID }: Props) {
  const { jackpotCounterFill: backgroundColor } = useAppTheme();
  // Only `undefined` counts as no name: an empty string still gives the tall plate, with an empty
  // label.
  return (
    <View
      style={[
        styles.plate,
        name === undefined ? styles.inRow : styles.inStrip,
        { backgroundColor },
      ]}
    >
      {name !== undefined && (
        <AppText
          size="small"
          color="jackpotCounterText"
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
        >
          {name}
        </AppText>
      )}
      <AmountText
        value={value}
        currency={currency}
        duration={400}
        size={name === undefined ? "title" : "headline"}
        weight={name === undefined ? 600 : 700}
        color="jackpotCounterText"
        testID={testID}
      />
    </View>
  );
}

/**
 * The heights are fixed, so a longer label or larger letters wouldn't enlarge the plate.
 */
const styles = StyleSheet.create({
  plate: { justifyContent: "center", borderRadius: 5 },
  inRow: { height: 32, paddingHorizontal: 8 },
  inStrip: { height: 56, paddingHorizontal: 12 },
});
