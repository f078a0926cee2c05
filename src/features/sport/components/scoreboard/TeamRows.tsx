/*
 * Draws the names of the competitors, one row each, for scoreboards to place beside their scores.
 * `TeamRows` picks the fields of each team from the game and hands them to `TeamRow`, which other
 * boards also use directly.
 */
import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { AppText } from "@/ui_kit/text/AppText";
import { TeamLogo } from "../TeamLogo";

interface RowProps {
  readonly teamId: number;
  readonly name: string;
  readonly teamNumber: 1 | 2;
  readonly hasLogo?: boolean;
}

/** The height of a team's row, and of the score beside it. */
export const teamRowHeight = 28;

/**
 * The default also covers `TeamRows`, which passes on `undefined` when its own `hasLogos` is left
 * out.
 */
export const TeamRow = ({ teamId, name, teamNumber, hasLogo = false }: RowProps) => (
  <View style={styles.row}>
    {hasLogo && <TeamLogo teamId={teamId} teamNumber={teamNumber} size={24} />}
    <AppText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
      {name}
    </AppText>
  </View>
);

interface Props {
  readonly game: GameFields;
  readonly hasLogos?: boolean;
}

/** The teams, one above the other. There may be only one competitor. */
export function TeamRows({ game, hasLogos }: Props) {
  // An id of 0 means that there is no second competitor, so their row is left out.
  const { team1Id, team1Name, team2Id, team2Name } = game;
  return (
    <>
      <TeamRow teamId={team1Id} name={team1Name} teamNumber={1} hasLogo={hasLogos} />
      {team2Id !== 0 && (
        <TeamRow teamId={team2Id} name={team2Name} teamNumber={2} hasLogo={hasLogos} />
      )}
    </>
  );
}

/**
 * `flexShrink` makes a long name give way and end in an ellipsis, instead of running out of the
 * row.
 */
const styles = StyleSheet.create({
  row: { height: teamRowHeight, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexShrink: 1 },
});
