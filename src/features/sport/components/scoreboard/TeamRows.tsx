import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/AppText";
import type { GameFields } from "../../data/GameModel";
import { TeamLogo } from "../TeamLogo";

interface RowProps {
  readonly teamId: number;
  readonly name: string;
  readonly teamNumber: 1 | 2;
  readonly hasLogo?: boolean;
  readonly isServing?: boolean;
}

/** As tall as the rows of scores beside it. */
export const teamRowHeight = 28;

export function TeamRow(props: RowProps) {
  const { teamId, name, teamNumber, hasLogo = false, isServing = false } = props;
  const colors = useAppTheme();
  return (
    <View style={styles.row}>
      {hasLogo && <TeamLogo teamId={teamId} teamNumber={teamNumber} size={24} />}
      <AppText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
        {name}
      </AppText>
      {isServing && (
        <View
          role="img"
          aria-label={translate("SPORT.SCOREBOARD.SERVES")}
          style={[styles.serving, { backgroundColor: colors.highlightYellow }]}
        />
      )}
    </View>
  );
}

interface Props {
  readonly game: GameFields;
  readonly hasLogos?: boolean;
}

/** Who plays, below each other. A game may have one competitor only. */
export function TeamRows({ game, hasLogos }: Props) {
  const { team1Id, team1Name, team2Id, team2Name, info } = game;
  return (
    <>
      <TeamRow
        teamId={team1Id}
        name={team1Name}
        teamNumber={1}
        hasLogo={hasLogos}
        isServing={info.serving === 1}
      />
      {team2Id !== 0 && (
        <TeamRow
          teamId={team2Id}
          name={team2Name}
          teamNumber={2}
          hasLogo={hasLogos}
          isServing={info.serving === 2}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { height: teamRowHeight, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexShrink: 1 },
  serving: { width: 6, height: 6, borderRadius: 3 },
});
