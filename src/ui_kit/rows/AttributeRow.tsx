import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { ValueSkeleton } from "../skeletons/moneySkeletons";
import { AppText } from "../text/AppText";
import { HairlineDivider } from "./HairlineDivider";

interface Props {
  readonly label: string;
  readonly value?: string;
  /** The value is on its way. */
  readonly isLoading?: boolean;
  readonly trailing?: ReactNode;
  readonly showDivider?: boolean;
  /** Of both texts. */
  readonly textStyle?: StyleProp<TextStyle>;
  readonly valueStyle?: StyleProp<TextStyle>;
  readonly style?: StyleProp<ViewStyle>;
}

/** A line of details: what it is at the start, how much or which one at the end. */
export function AttributeRow(props: Props) {
  const {
    label,
    value,
    isLoading = false,
    trailing,
    showDivider = false,
    textStyle,
    valueStyle,
    style,
  } = props;
  return (
    <>
      <View style={[styles.row, style]}>
        <AppText
          size="small"
          color="textSecondary"
          numberOfLines={1}
          style={[styles.label, textStyle]}
          testID={`AttributeRow_Text_${label}`}
        >
          {label}
        </AppText>
        {value !== undefined && isLoading && <ValueSkeleton />}
        {value !== undefined && !isLoading && (
          <AppText
            size="small"
            weight={600}
            numberOfLines={6}
            style={[styles.value, textStyle, valueStyle]}
          >
            {value}
          </AppText>
        )}
        {trailing}
      </View>
      {showDivider && <HairlineDivider />}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 24,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 22,
  },
  label: { flexShrink: 1 },
  // Texts know no "end": phones take "right" for it.
  value: { flexShrink: 1, textAlign: "right" },
});
