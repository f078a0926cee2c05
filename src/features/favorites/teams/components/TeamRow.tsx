import { StyleSheet, View } from "react-native";
import type { FavoriteTeamModel } from "@/core/sport/FavoriteTeamModel";
import { sportTitle } from "@/features/sport/components/NavigationTabs";
import { TeamLogo } from "@/features/sport/components/TeamLogo";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly team: FavoriteTeamModel;
  /** Shows what a tap does. */
  readonly icon: IconName;
  /** Marks a chosen team among others that aren't. */
  readonly isChosen?: boolean;
  readonly isEnabled?: boolean;
  /** Prefix of the test ids of its texts. */
  readonly testName: string;
}

/** A team in a list: its name, its sport, and an icon for what a tap does. */
export function TeamRow({ team, icon, isChosen = false, isEnabled = true, testName }: Props) {
  const color = isChosen ? "accentText" : undefined;
  return (
    <View style={styles.row}>
      <TeamLogo teamId={team.id} size={20} />
      <View style={styles.texts}>
        <AppText weight={500} color={color} numberOfLines={1} testID={`${testName}_${team.name}`}>
          {team.name}
        </AppText>
        <AppText
          size="small"
          color={color ?? "textSecondary"}
          numberOfLines={1}
          testID={`${testName}_${team.sportName}_(${team.name})`}
        >
          {sportTitle({ id: team.sportId, name: team.sportName })}
        </AppText>
      </View>
      <AppIcon
        name={icon}
        size={20}
        color={isEnabled ? (color ?? "iconSecondary") : "mutedBorder"}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  texts: { flex: 1 },
});
