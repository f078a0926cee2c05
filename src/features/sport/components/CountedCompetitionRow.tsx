import { StyleSheet, View } from "react-native";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import { CompetitionLogo } from "./CompetitionLogo";

interface Props {
  /** For the logo; missing if the row stands for several competitions. */
  readonly competitionId?: number;
  readonly name: string;
  /** The number of games. */
  readonly count: number;
  readonly onTap: () => void;
}

/** A competition in an expanded region. */
export const CountedCompetitionRow = ({ competitionId, name, count, onTap }: Props) => (
  <CustomTapArea onTap={onTap} style={styles.row}>
    {Boolean(competitionId) && (
      <View style={styles.logo}>
        <CompetitionLogo competitionId={competitionId ?? 0} />
      </View>
    )}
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
    // Aligns the count with those of the regions.
    paddingEnd: 36,
  },
  logo: { position: "absolute", start: 16 },
  name: { flex: 1 },
});
