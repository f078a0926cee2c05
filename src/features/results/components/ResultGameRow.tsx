/*
 * Shows one game as an optional line with its time and further scores, above a line for each team.
 * The score text is split into both teams' scores and a rest, unless the site hides it, in which
 * case dashes take its place. The row is memoized, so a parent that renders again with the same
 * `game` object doesn't render it anew.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { TeamLogo } from "@/features/sport/components/TeamLogo";
import { TimeLabel } from "@/features/sport/components/TimeLabel";
import { useIsScoreHidden } from "@/features/sport/components/useIsScoreHidden";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { ResultGameModel } from "../parseResultGames";
import { type ShownScores, splitScores } from "../splitScores";

/**
 * Has the shape of split scores, so the code below needs no second path. The empty `rest` also
 * removes the upper line if there's no date.
 */
const hidden: ShownScores = { team1: "-", team2: "-", rest: "" };

/** When a game was, who played, and how it ended. */
export const ResultGameRow = memo(function ResultGameRow({
  game,
}: {
  readonly game: ResultGameModel;
}) {
  const { team1Name, team2Name, team1Id, team2Id, date } = game;
  const isHidden = useIsScoreHidden(game);
  const { team1, team2, rest } = isHidden ? hidden : splitScores(game.sportId, game.scores);
  const leftToRight = useLeftToRight();
  // A date of 0 means that none was readable, and would otherwise show as 1970. The formatted text
  // is cut at "/" into day and time.
  const [day = "", time] = date === 0 ? [] : formatEpochSeconds(date, "fullSlash").split("/");
  // A team is beaten if its score is the lower number: with 3 and 1 the second is dimmed. In a
  // draw neither is, nor with dashes, as `Number("-")` is NaN and comparing it gives false. A game
  // without a second team's name gets one line.
  return (
    <View style={styles.row}>
      {(date !== 0 || rest !== "") && (
        <View style={styles.info}>
          {date !== 0 && <TimeLabel first={day.trim()} second={time?.trim()} />}
          <AppText
            size="caption"
            color="textSecondary"
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            style={styles.rest}
          >
            {rest && leftToRight(rest)}
          </AppText>
        </View>
      )}
      <Team id={team1Id} name={team1Name} score={team1} isBeaten={Number(team1) < Number(team2)} />
      {team2Name !== "" && (
        <Team
          id={team2Id}
          name={team2Name}
          score={team2}
          isBeaten={Number(team2) < Number(team1)}
        />
      )}
    </View>
  );
});

interface TeamProps {
  readonly id: number;
  readonly name: string;
  readonly score: string;
  readonly isBeaten: boolean;
}

/**
 * Dims just the score of a beaten team, not its name.
 */
const Team = ({ id, name, score, isBeaten }: TeamProps) => (
  <View style={styles.team}>
    <TeamLogo teamId={id} size={20} />
    <AppText weight={500} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
      {name}
    </AppText>
    <AppText
      weight={700}
      color={isBeaten ? "textSecondary" : "textPrimary"}
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
      style={styles.score}
    >
      {score}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  row: { paddingVertical: 8, paddingHorizontal: 16 },
  info: { height: 20, flexDirection: "row", alignItems: "center", gap: 16 },
  rest: { flexShrink: 1, marginStart: "auto" },
  team: { height: 22, flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexGrow: 1, flexShrink: 1 },
  // Some sports have a whole text for a score.
  score: { maxWidth: "50%" },
});
