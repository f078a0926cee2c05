/*
 * Collects a passcode of four digits from `PasscodeKeyboard` and shows them as dots. The fourth
 * digit hands the passcode to `onComplete`, whose answer decides whether the dots stay or shake
 * and are cleared. The digits live in `entry` alone, and its length also locks the keys while a
 * full passcode is being checked or shaken. Wide windows put the title and the keyboard side by
 * side, others one below the other.
 */
import { useState } from "react";
import { Animated, StyleSheet, useWindowDimensions, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useModalFocus } from "@/core/platform/useModalFocus";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";
import { PasscodeKeyboard } from "./PasscodeKeyboard";
import { TextLink } from "./TextLink";
import { useDigitRow } from "./useDigitRow";

interface Props {
  readonly title: string;
  /** Why the player has to enter the passcode, if that isn't obvious. */
  readonly note?: string;
  readonly testID: string;
  /**
   * Called with the four digits. If it resolves with false, they shake and are cleared; otherwise they
   * stay.
   */
  readonly onComplete: (passcode: string) => Promise<boolean>;
  readonly onBiometrics?: () => void;
  /** Called by the delete key if there's no digit left. */
  readonly onCancel?: () => void;
  readonly onForgot?: () => void;
}

const length = 4;
const places = [...Array(length).keys()];

export function PasscodeInputView(props: Props) {
  const { title, note, testID, onComplete, onBiometrics, onCancel, onForgot } = props;
  const [entry, setEntry] = useState("");
  const [isWrong, setWrong] = useState(false);
  // Created once, by the initial function of the state, so that a render during the shaking goes
  // on with the same value.
  const [shake] = useState(() => new Animated.Value(0));
  const isReduced = useReducedMotion();
  const flexDirection = useDigitRow();
  // Attached to the title, which has a `tabIndex` of -1: code can focus it, but the Tab key passes
  // it by.
  const firstFocus = useModalFocus();
  const { width, height } = useWindowDimensions();
  // In wide windows, the keyboard is almost as high as the window.
  const isWide = width >= height;

  const add = async (digit: string) => {
    // Four digits are already there, so further ones are ignored until the entry has been cleared.
    // After a right passcode that never happens here, and the dots stay full.
    if (entry.length === length) return;
    const next = entry + digit;
    setEntry(next);
    // The message about a wrong passcode outlasts the shaking and goes with the first digit of the
    // next try.
    setWrong(false);
    // For "123" and a new "4", `onComplete` gets "1234". With fewer digits, the left side is
    // already true and it isn't called at all.
    if (next.length < length || (await onComplete(next))) return;
    setWrong(true);
    const motion = { toValue: 1, duration: 500, useNativeDriver };
    // The digits are cleared only when the shaking is over, so that the player sees full dots
    // shake. The value returns to 0 for the next time.
    Animated.timing(shake, motion).start(() => {
      shake.setValue(0);
      setEntry("");
    });
  };
  // The drawn delete key is there only while there are digits, so `onCancel` is reached by
  // Backspace or Delete on a hardware keyboard.
  const remove = () => {
    if (entry) setEntry(entry.slice(0, -1));
    else onCancel?.();
  };

  // The value runs from 0 to 1 in 500 ms, so the dots are 10 to the right after a fifth of the way
  // and then swing back in smaller steps. Both ends are 0, which makes the reset invisible. With
  // reduced motion the dots stand still, but the animation still runs and clears the digits at its
  // end.
  const translateX = shake.interpolate({
    inputRange: [0, 0.2, 0.4, 0.6, 0.8, 1],
    outputRange: isReduced ? [0, 0, 0, 0, 0, 0] : [0, 10, -10, 6, -6, 0],
  });
  // Made once and placed either below the title or below the keyboard, depending on the width.
  // Without `onForgot` it's undefined and draws nothing.
  const forgot = onForgot && (
    <TextLink text={translate("SECURITY.PASSCODE_PAGE.FORGOT_PASSCODE_BUTTON")} onTap={onForgot} />
  );
  return (
    <View style={[styles.page, isWide && styles.wide]}>
      <View style={isWide ? styles.beside : styles.top}>
        <View ref={firstFocus} accessible role="heading" tabIndex={-1}>
          <AppText size="headline" weight={600} style={styles.text} testID={testID}>
            {title}
          </AppText>
        </View>
        <Animated.View
          accessible
          role="img"
          aria-label={translate("SECURITY.PASSCODE_PAGE.ENTERED", { count: `${entry.length}` })}
          style={[styles.dots, { flexDirection, transform: [{ translateX }] }]}
        >
          {places.map((place) => (
            <Dot key={place} isFilled={place < entry.length} />
          ))}
        </Animated.View>
        <View aria-live="polite" style={styles.error}>
          {(isWrong || note !== undefined) && (
            <AppText
              size="small"
              color={isWrong ? "errorText" : "textSecondary"}
              style={styles.text}
            >
              {isWrong ? translate("SECURITY.PASSCODE_PAGE.WRONG") : note}
            </AppText>
          )}
        </View>
        {isWide && forgot}
      </View>
      <PasscodeKeyboard
        onDigit={add}
        onDelete={remove}
        canDelete={entry !== ""}
        onBiometrics={onBiometrics}
      />
      {!isWide && <View style={styles.bottom}>{forgot}</View>}
    </View>
  );
}

function Dot({ isFilled }: { readonly isFilled: boolean }) {
  const { textPrimary, mutedBorder } = useAppTheme();
  const look = isFilled
    ? { borderColor: textPrimary, backgroundColor: textPrimary }
    : { borderColor: mutedBorder };
  return <View style={[styles.dot, look]} />;
}

/**
 * The minimum height of `error` reserves a line for the message, so that the rest doesn't move
 * when one appears.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center" },
  wide: { flexDirection: "row", justifyContent: "center" },
  top: { flex: 1, alignItems: "center", justifyContent: "flex-end", paddingHorizontal: 16 },
  beside: { flexBasis: 320, flexShrink: 1, alignItems: "center", paddingHorizontal: 16 },
  text: { textAlign: "center" },
  dots: { gap: 16, marginTop: 24 },
  dot: { width: 20, height: 20, borderWidth: 1, borderRadius: 10 },
  error: { minHeight: 16, marginTop: 12, marginBottom: 16 },
  bottom: { minHeight: 44, justifyContent: "center", marginVertical: 16 },
});
