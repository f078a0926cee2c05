import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";
import { useLeftToRight } from "../text/useLeftToRight";

interface Props {
  /** The kind of transaction. */
  readonly name: string;
  /** The payment method or the game. */
  readonly through?: string;
  /** Formatted with its currency, and with its sign if the list has both income and expenses. */
  readonly amount: string;
  readonly isGain?: boolean;
  /** Seconds since 1970, if known. */
  readonly time: number | undefined;
  /** The balance afterwards, with its label. */
  readonly balance?: string;
  /** Leads to the details, if there are any. */
  readonly onTap?: () => void;
  readonly testIDs?: Readonly<Record<"name" | "amount" | "time" | "balance", string>>;
  /** Transaction numbers to copy. Without a balance, they take its place. */
  readonly children: ReactNode;
}

/** A transaction in a list: money or points that were added or deducted. */
export function MovementEntry(props: Props) {
  const { name, through = "", amount, isGain, time, balance, onTap, testIDs, children } = props;
  const { divider: borderColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  const facts = (
    <>
      <View style={styles.line}>
        <View style={styles.what}>
          <AppText weight={500} numberOfLines={1} style={styles.name} testID={testIDs?.name}>
            {name}
            {through !== "" && (
              <AppText color="textSecondary" weight={400}>{` ${through}`}</AppText>
            )}
          </AppText>
          {onTap && <AppIcon name="chevronForward" size={12} color="iconSecondary" />}
        </View>
        <AppText
          weight={600}
          color={isGain ? "positiveIcon" : "textPrimary"}
          testID={testIDs?.amount}
        >
          {amount}
        </AppText>
      </View>
      <View style={[styles.line, styles.wraps]}>
        <AppText size="small" color="textSecondary" testID={testIDs?.time}>
          {time === undefined ? "-" : leftToRight(formatEpochSeconds(time))}
        </AppText>
        {balance === undefined ? (
          children
        ) : (
          <AppText
            size="small"
            color="textSecondary"
            style={styles.balance}
            testID={testIDs?.balance}
          >
            {balance}
          </AppText>
        )}
      </View>
    </>
  );
  return (
    <View style={[styles.entry, { borderColor }]}>
      {onTap ? (
        <CustomTapArea onTap={onTap} hitSlop={{ top: 8, left: 16, right: 16 }}>
          {facts}
        </CustomTapArea>
      ) : (
        facts
      )}
      {balance !== undefined && (
        <View style={[styles.line, styles.wraps, styles.numbers]}>{children}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { paddingHorizontal: 16, paddingVertical: 8, borderBottomWidth: 1 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 16 },
  what: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexShrink: 1 },
  // On narrow screens, the numbers wrap: a truncated one would be useless.
  wraps: { flexWrap: "wrap", rowGap: 0 },
  balance: { marginStart: "auto" },
  // Smaller margins, since the numbers' rows are higher than their texts.
  numbers: { marginTop: 2, marginBottom: -2, rowGap: 4 },
});
