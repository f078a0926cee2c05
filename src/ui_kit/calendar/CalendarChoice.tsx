/*
 * Shows one choice as a radio button that reports whether it's the current one. Its role replaces
 * the tap area's usual "button", and its name comes from the plain text inside.
 */
import { StyleSheet } from "react-native";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppText } from "../text/AppText";

interface Props {
  readonly text: string;
  readonly isCurrent: boolean;
  readonly isEnabled?: boolean;
  readonly onTap: () => void;
  readonly testID: string;
}

/** A month or year in a picker with three columns. */
export function CalendarChoice({ text, isCurrent, isEnabled = true, onTap, testID }: Props) {
  // Applies only to choices that aren't current: the current one has `textPrimary` even when
  // disabled.
  const usual = isEnabled ? "textSecondary" : "faintText";
  return (
    <CustomTapArea
      role="radio"
      aria-checked={isCurrent}
      isEnabled={isEnabled}
      onTap={onTap}
      testID={testID}
      style={styles.choice}
    >
      <AppText
        size="title"
        weight={600}
        color={isCurrent ? "textPrimary" : usual}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
      >
        {text}
      </AppText>
    </CustomTapArea>
  );
}

/**
 * Three times 33.33 % stays just below the full width, so three fit into a line.
 */
const styles = StyleSheet.create({
  choice: { width: "33.33%", height: 48, alignItems: "center", justifyContent: "center" },
});
