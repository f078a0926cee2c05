/*
 * Shows the sum of a result below its caption. A sum with a `value` is drawn as an amount in the
 * current currency, and one without it as its ready `text`. Only `undefined` counts as missing, so
 * a value of 0 is still an amount.
 */
import { Decimal } from "decimal.js";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ResultSum } from "@/core/feedback/AlertQueue";
import { shownDecimals } from "@/core/formats/currencyDecimals";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import { currentCurrency } from "@/core/session/currentCurrency";
import { AmountText } from "../text/AmountText";
import { AppText } from "../text/AppText";

/** The amount of a finished action, with its label. */
export const ResultAmount = ({ sum }: { readonly sum: ResultSum }) => (
  <View style={styles.block}>
    <AppText size="small" color="textSecondary">
      {sum.caption}
    </AppText>
    {sum.value === undefined ? (
      <AppText size="display" weight={700} maxFontSizeMultiplier={1.2}>
        {sum.text}
      </AppText>
    ) : (
      <CountedAmount value={sum.value} />
    )}
  </View>
);

/** Starts at 0, so that the digits roll to the amount. */
function CountedAmount({ value }: { readonly value: Amount }) {
  const [shown, setShown] = useState<Amount>(0);
  useEffect(() => setShown(value), [value]);
  // The decimals are worked out from the final value, not from the 0 shown first, so they stay the
  // same while the digits roll. A value that can't be read counts as 0 here.
  return (
    <AmountText
      value={shown}
      decimals={shownDecimals(readAmount(value) ?? new Decimal(0))}
      currency={currentCurrency()}
      size="display"
      weight={700}
      color="successText"
    />
  );
}

const styles = StyleSheet.create({ block: { alignItems: "center", marginTop: 8 } });
