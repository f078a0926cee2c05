/*
 * Splits a title into a name that may shrink and a closing handicap that keeps its width, and sets
 * them side by side. `accessible` joins the two again into one element for screen readers.
 */
import { StyleSheet, View } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";

interface Props {
  /** "Harbour City Kites(-1.5)". */
  readonly title: string;
  readonly color?: ColorRole;
  readonly testID?: string;
}

/** The outcome on one line. If there isn't enough room, the name is cut, never the handicap. */
export function OutcomeTitle({ title, color, testID }: Props) {
  const leftToRight = useLeftToRight();
  // Takes only brackets at the very end that hold nothing but signs, digits, separators and
  // spaces. "Harbour City Kites(-1.5)" gives "(-1.5)" and leaves "Harbour City Kites" as the name.
  // "Reds (W)" doesn't match, so the whole title is the name and may be cut.
  const handicap = /\([-+\d.,: ]+\)$/.exec(title)?.[0] ?? "";
  const look = { weight: 600, color, maxFontSizeMultiplier: 1.2 } as const;
  return (
    <View accessible testID={testID} style={styles.title}>
      <AppText {...look} numberOfLines={1} style={styles.name}>
        {title.slice(0, title.length - handicap.length)}
      </AppText>
      {handicap !== "" && <AppText {...look}>{leftToRight(handicap)}</AppText>}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flexGrow: 1, flexShrink: 1, flexDirection: "row" },
  name: { flexShrink: 1 },
});
