/*
 * Draws an alert as a card: its texts, countdown and extra content scroll together, and the action
 * buttons follow below them. If the alert reports a result, its outcome decides the title's colour
 * in place of the alert's own style. The card keeps no open state: closing buttons and the end of
 * the countdown call `onClose`, and it's up to the owner to take the card away.
 */
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { AlertRequest, AlertSystemActionStyle } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { useModalFocus } from "@/core/platform/useModalFocus";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { every } from "@/core/time/timers";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { useFloatingShadow } from "../frames/useFloatingShadow";
import { AppText } from "../text/AppText";
import { ResultAmount } from "./ResultAmount";
import { ResultMark } from "./ResultMark";

/**
 * A title without a style takes `textPrimary` instead.
 */
const titleColors = {
  constructive: "successText",
  destructive: "errorText",
  warning: "warning",
} as const;

/** An alert that reports a result takes its colour from that. */
const resultStyles = { done: "constructive", pending: undefined, refused: "destructive" } as const;

/**
 * As a full `Record`, this doesn't compile until a new action style has its colour here.
 */
const labelColors: Readonly<Record<AlertSystemActionStyle, ColorRole>> = {
  cancel: "disabledText",
  constructive: "alertConstructiveText",
  destructive: "errorText",
  ok: "alertOkText",
};

interface Props {
  readonly alert: AlertRequest;
  /** Saves height, for phones held sideways. */
  readonly isLow?: boolean;
  readonly onClose: () => void;
}

/** The card of an alert: its content, and the buttons one below the other. */
export function AlertSystem({ alert, isLow, onClose }: Props) {
  const { testID, title, subtitle, result, actions, countdownTextKey, content } = alert;
  // A pending result gives `undefined`, so its title stays neutral even if the alert has a style
  // of its own.
  const style = result ? resultStyles[result.outcome] : alert.style;
  const colors = useAppTheme();
  const shadow = useFloatingShadow();
  // Closes the alert even if it has no `countdownTextKey` and so shows no number.
  const seconds = useCountdown(alert.countdownSeconds, onClose);
  // Goes to the block of texts, not to a button. Its `tabIndex` of -1 lets code focus it, but
  // keeps it out of the tab order.
  const firstFocus = useModalFocus();
  return (
    <View
      role="alertdialog"
      aria-modal
      aria-label={title}
      testID={testID}
      style={[styles.card, shadow, { backgroundColor: colors.dialogFill }]}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={[styles.content, isLow && styles.lowContent]}
      >
        <View ref={firstFocus} accessible tabIndex={-1} style={styles.texts}>
          {result && <ResultMark outcome={result.outcome} />}
          <AppText
            size={result ? "headline" : "title"}
            weight={600}
            color={style ? titleColors[style] : "textPrimary"}
            style={styles.centred}
            testID={`AlertSystem_Title_${title}`}
          >
            {title}
          </AppText>
          {result?.amount && <ResultAmount sum={result.amount} />}
          {Boolean(subtitle) && (
            <AppText
              size="small"
              color="textSecondary"
              style={styles.centred}
              testID={`AlertSystem_SubTitle_${subtitle}`}
            >
              {subtitle}
            </AppText>
          )}
        </View>
        {countdownTextKey !== undefined && (
          <AppText style={styles.centred}>
            {translate(countdownTextKey, { seconds: String(seconds) })}
          </AppText>
        )}
        {content}
      </ScrollView>
      {actions.map(({ label, style: look, onPressed, closesDialog = true }) => (
        <CustomTapArea
          key={label}
          // On a slow phone, a second tap may arrive before the alert closes.
          allowsRapidTaps={!closesDialog}
          onTap={() => {
            // Closes before the action runs, so that an alert which `onPressed` asks for comes
            // after this close and not before it.
            if (closesDialog) onClose();
            onPressed?.();
          }}
          style={[styles.button, { borderColor: colors.divider }]}
        >
          <AppText
            size="title"
            weight={600}
            color={labelColors[look]}
            // A second line, for players with large fonts.
            numberOfLines={2}
            style={styles.centred}
            testID={`AlertSystem_Button_${label}`}
          >
            {label}
          </AppText>
        </CustomTapArea>
      ))}
    </View>
  );
}

/** Counts down to 0, and calls `onEnd` a second later. */
function useCountdown(from: number | undefined, onEnd: () => void): number {
  const [seconds, setSeconds] = useState(from ?? 0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one count for each alert.
  useEffect(() => {
    // Without a number there is no timer, and `onEnd` is never called.
    if (from === undefined) return;
    // The timer keeps its own count, since its callback would see only the `seconds` of the render
    // that started it. For the same reason, it calls the `onEnd` of that render.
    let left = from;
    return every(1000, () => {
      // From 3, the ticks show 2, 1 and 0, and the fourth calls `onEnd`: so the 0 can be seen too.
      if (left === 0) return onEnd();
      left -= 1;
      setSeconds(left);
    });
  }, [from]);

  return seconds;
}

/**
 * The scrolling part is as high as its content, but shrinks when the card runs out of height. The
 * buttons don't shrink, so they stay in reach below a long text.
 */
const styles = StyleSheet.create({
  card: { width: 310, maxWidth: "100%", flexShrink: 1, borderRadius: 14 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { alignItems: "center", gap: 4, paddingHorizontal: 16, paddingVertical: 24 },
  lowContent: { paddingVertical: 8 },
  texts: { alignItems: "center", gap: 4 },
  centred: { textAlign: "center" },
  button: {
    minHeight: 48,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderTopWidth: 1,
  },
});
