/*
 * Lays out the label in a row, followed by a mark that explains it when a text key is given. The
 * label may shrink, so a long one gives way to the mark instead of pushing it out of the row.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { ColorRole } from "@/core/theme/colorRoles";
import { InfoMark } from "../rows/InfoMark";
import { AppText } from "../text/AppText";

interface Props {
  readonly text: string;
  readonly color?: ColorRole;
  /** Text key of an explanation, opened by an icon after the label. */
  readonly infoTextKey?: string;
  readonly testID?: string;
}

/** A field's label, above it. */
export function FieldLabel({ text, color = "inputLabel", infoTextKey, testID }: Props) {
  // Enlarged system letters get more lines before the text is cut off: at a scale of 1.3 there are
  // three, at exactly 1.2 still one.
  const hasLargeLetters = useWindowDimensions().fontScale > 1.2;
  return (
    <View style={styles.row}>
      <AppText
        size="small"
        color={color}
        numberOfLines={hasLargeLetters ? 3 : 1}
        style={styles.text}
        testID={testID}
      >
        {text}
      </AppText>
      {infoTextKey !== undefined && <InfoMark about={text} text={translate(infoTextKey)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 8,
    marginBottom: 4,
  },
  text: { flexShrink: 1 },
});
