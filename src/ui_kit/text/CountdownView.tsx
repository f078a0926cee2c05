/*
 * Shows the time left until a given moment, or `whenOver` once it is reached. `useNow` supplies
 * the current time, and the rest is derived from it in each render: no counter is kept, so a late
 * update still shows the right time. The whole seconds are computed once, and each of the `units`
 * reads its own figure from them.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { useNow } from "@/core/time/useNow";
import { AmountText } from "./AmountText";
import { AppText } from "./AppText";

interface Props {
  /** Milliseconds since 1970. */
  readonly until: number;
  /** What ends or begins at that time. */
  readonly caption: string;
  /** Aligns it to the end of its parent. */
  readonly isAtEnd?: boolean;
  /** Replaces the countdown when it has ended. */
  readonly whenOver?: ReactNode;
}

/**
 * `read` returns a fraction that is rounded down when shown. 90,061 seconds give about 1.04 days,
 * 1.02 hours, 1.02 minutes and 1 second, written as 01:01:01:01. Days have no larger unit to wrap
 * into, so they may grow beyond two digits.
 */
const units = [
  { label: "COUNTDOWN_DAYS", read: (seconds: number) => seconds / 86_400 },
  { label: "COUNTDOWN_HOURS", read: (seconds: number) => (seconds / 3600) % 24 },
  { label: "COUNTDOWN_MINUTES", read: (seconds: number) => (seconds / 60) % 60 },
  { label: "COUNTDOWN_SECONDS", read: (seconds: number) => seconds % 60 },
];

export function CountdownView({ until, caption, isAtEnd = false, whenOver = null }: Props) {
  // This hook and the one below must stay above the early return, since React needs the same hooks
  // in each render.
  const now = useNow(until);
  // Times are written from left to right in every language.
  const flexDirection = useIsRightToLeft() ? "row-reverse" : "row";

  // Negated rather than `until <= now`, so that a `NaN` also counts as over: comparisons with it
  // are false.
  if (!(until > now)) return whenOver;
  // Rounded up, so that the last 500 ms still show 1, and the countdown gives way to `whenOver`
  // without first showing only zeros.
  const seconds = Math.ceil((until - now) / 1000);
  return (
    <View accessible role="timer" style={isAtEnd && styles.atEnd}>
      <AppText size="small" color="textSecondary">
        {caption}
      </AppText>
      <View style={{ flexDirection }}>
        {units.map(({ label, read }, index) => (
          <View key={label} style={{ flexDirection }}>
            {index > 0 && (
              <AppText maxFontSizeMultiplier={1.2} style={styles.colon}>
                :
              </AppText>
            )}
            <View style={styles.unit}>
              <AmountText
                value={Math.floor(read(seconds))}
                decimals={0}
                minIntegerDigits={2}
                duration={400}
                size="headline"
                weight={700}
              />
              <AppText size="micro" color="textSecondary" numberOfLines={1}>
                {translate(label)}
              </AppText>
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  atEnd: { alignItems: "flex-end" },
  unit: { minWidth: 29, alignItems: "center" },
  colon: { fontSize: 18, lineHeight: 24 },
});
