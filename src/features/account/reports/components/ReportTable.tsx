/*
 * Draws a list of labelled sums, with the last one marked as the total, and a skeleton with the
 * same spacing for the time before they arrive.
 */
import { StyleSheet, View } from "react-native";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";

/**
 * The labels also serve as React keys, so they must differ within one table.
 */
interface Props {
  /** Text keys with their sums. The last row is the total. */
  readonly rows: readonly (readonly [label: string, sum: number])[];
}

/** A table of sums. Neutral on purpose: wins and losses have no colours. */
export function ReportTable({ rows }: Props) {
  // Keeps the sign, digits and currency in order when the app's language runs from right to left.
  const leftToRight = useLeftToRight();
  return (
    <View style={styles.table}>
      {rows.map(([label, sum], index) => (
        <AmountRow
          key={label}
          label={translate(label)}
          amount={leftToRight(formatSum(sum))}
          isTotal={index === rows.length - 1}
        />
      ))}
    </View>
  );
}

/**
 * Formats the absolute value and puts the sign in front of the whole text, so the minus comes
 * before the currency symbol even if that stands first. -12.5 gives a true minus sign (U+2212),
 * then the formatted 12.5; 0 gets no sign.
 */
const formatSum = (sum: number) =>
  `${sum < 0 ? "\u2212" : ""}${appendCurrencySymbol(formatAmount(Math.abs(sum), { truncate: false }))}`;

/**
 * The widths double as keys, so they must differ.
 */
export const ReportSkeleton = () => (
  <View style={styles.table}>
    {["70%", "60%", "75%", "65%"].map((width) => (
      <SkeletonBlock key={width} width={width as `${number}%`} height={16} radius={3} />
    ))}
  </View>
);

const styles = StyleSheet.create({ table: { gap: 4, paddingHorizontal: 16, paddingVertical: 16 } });
