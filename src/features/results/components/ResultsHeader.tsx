import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SportIcon } from "@/ui_kit/pictures/SportIcon";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly sportId: number;
  readonly title: string;
  /** Shown at the end of the heading: the days of the results. */
  readonly note?: string;
  /** The title's test id. */
  readonly testID?: string;
}

/** The heading of a list of results: the sport's icon, and the sport or competition. */
export function ResultsHeader({ sportId, title, note, testID }: Props) {
  const { surface: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.bar, { backgroundColor }]}>
      <SportIcon sportId={sportId} />
      <AppText
        size="small"
        weight={600}
        role="heading"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        testID={testID}
        style={styles.title}
      >
        {title}
      </AppText>
      {note !== undefined && (
        <AppText size="small" weight={600} color="textSecondary" maxFontSizeMultiplier={1.2}>
          {note}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 32, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  title: { flex: 1 },
});
