import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { textEnd } from "../fields/textEnd";
import { AppText } from "../text/AppText";

interface Props {
  /** From 0 to 1; other values are clamped. */
  readonly share: number;
  /** For screen readers, if there are no texts below. */
  readonly name?: string;
  /** What has been reached, as a text. */
  readonly done?: string;
  /** What is left, as a text. */
  readonly left?: string;
  readonly testID?: string;
}

/** A progress bar with texts below. Leave it out if there is no target. */
export function ProgressLine({ share, name, done = "", left = "", testID }: Props) {
  const colors = useAppTheme();
  const label = name ?? [done, left].filter(Boolean).join(", ");
  const percent = Math.min(1, Math.max(0, share)) * 100;
  return (
    <View style={styles.progress}>
      <View
        accessible={label !== ""}
        aria-hidden={label === ""}
        role="progressbar"
        testID={testID}
        aria-valuenow={Math.round(percent)}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-label={label}
        style={[styles.line, { backgroundColor: colors.chartTrack }]}
      >
        <View
          style={[styles.line, { width: `${percent}%`, backgroundColor: colors.positiveProgress }]}
        />
      </View>
      {(done || left) !== "" && (
        <View style={styles.texts}>
          <AppText size="small" color="textSecondary" style={styles.text}>
            {done}
          </AppText>
          <AppText size="small" weight={600} style={[styles.text, textEnd]}>
            {left}
          </AppText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  progress: { gap: 6 },
  line: { height: 4, borderRadius: 2 },
  texts: { flexDirection: "row", justifyContent: "space-between", gap: 8 },
  text: { flexShrink: 1 },
});
