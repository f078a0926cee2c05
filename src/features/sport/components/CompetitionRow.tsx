import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/AppText";

interface Props {
  readonly competitionId: number;
  readonly name: string;
  readonly regionName: string;
  readonly gamesCount: number;
}

/** Where the games below it are played. */
export const CompetitionRow = memo(function CompetitionRow(props: Props) {
  const { name, regionName, gamesCount } = props;
  const colors = useAppTheme();
  return (
    <View style={[styles.row, { backgroundColor: colors.surface }]} accessibilityRole="header">
      <AppText size="small" color="textSecondary" numberOfLines={1}>
        {regionName}
      </AppText>
      <AppText size="small" weight={600} numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      <AppText size="small" weight={600} color="textSecondary">
        {gamesCount}
      </AppText>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { height: 32, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  name: { flex: 1 },
});
