import { StyleSheet } from "react-native";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly name: string;
  /** How many games it has. */
  readonly count: number;
  readonly onTap: () => void;
}

/** One of a region's competitions, below the region's own row. */
export const CountedCompetitionRow = ({ name, count, onTap }: Props) => (
  <CustomTapArea onTap={onTap} style={styles.row}>
    <AppText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
      {name}
    </AppText>
    <AppText size="small" color="textSecondary" maxFontSizeMultiplier={1.2}>
      {count}
    </AppText>
  </CustomTapArea>
);

const styles = StyleSheet.create({
  row: {
    height: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingStart: 44,
    // Below the numbers of the regions.
    paddingEnd: 36,
  },
  name: { flex: 1 },
});
