import { StyleSheet, View } from "react-native";
import type { Amount } from "@/core/formats/readAmount";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AmountText } from "./AmountText";
import { AppText } from "./AppText";

interface Props {
  readonly value: Amount | undefined;
  /** Its code. */
  readonly currency?: string;
  /** Above the amount, where many stand in a strip. */
  readonly name?: string;
  readonly testID?: string;
}

/** An amount that grows while the player looks. */
export function LiveCounter({ value, currency, name, testID }: Props) {
  const { jackpotCounterFill: backgroundColor } = useAppTheme();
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

const styles = StyleSheet.create({
  plate: { justifyContent: "center", borderRadius: 5 },
  inRow: { height: 32, paddingHorizontal: 8 },
  inStrip: { height: 56, paddingHorizontal: 12 },
});
