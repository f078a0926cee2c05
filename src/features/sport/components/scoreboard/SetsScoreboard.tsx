import { type ReactNode, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import type { GameFields } from "@/core/sport/GameModel";
import { ScoreBox } from "./ScoreBox";
import { ScoreColumn, scoreColumnWidth, scoreTitleHeight } from "./ScoreColumn";
import { SetColumn } from "./SetColumn";
import { TeamRows } from "./TeamRows";

interface Props {
  readonly game: GameFields;
  /** A button, shown above the names. */
  readonly action?: ReactNode;
}

/** The score of each set, the points of the game being played, and the score as a whole. */
export function SetsScoreboard({ game, action }: Props) {
  const { setScores, passes } = game.liveData;
  const strip = useRef<ScrollView>(null);
  const farEnd = useIsRightToLeft() ? -10_000 : 10_000;
  return (
    <View style={styles.board}>
      <View style={styles.teams}>
        <View style={styles.action}>{action}</View>
        <TeamRows game={game} />
      </View>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        // Scrolls to the last set, which matters most.
        onContentSizeChange={() => strip.current?.scrollTo({ x: farEnd, animated: false })}
        style={styles.strip}
      >
        {setScores.map((_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a set is known by its number.
          <SetColumn key={index} game={game} index={index} />
        ))}
        {passes && (
          <ScoreColumn
            title={translate("SPORT.SCOREBOARD.POINTS_SHORT")}
            label={translate("SPORT.SCOREBOARD.PART_SCORE", {
              part: translate("GAME_VIEW.POINTS"),
              team1: passes.team1,
              team2: passes.team2,
            })}
            scores={passes}
            isCurrent
          />
        )}
      </ScrollView>
      <ScoreBox home={game.score1} away={game.score2} />
    </View>
  );
}

const styles = StyleSheet.create({
  board: { flexDirection: "row", gap: 8, paddingStart: 16, paddingEnd: 8 },
  teams: { flex: 1 },
  action: { height: scoreTitleHeight, flexDirection: "row", alignItems: "center" },
  // Exactly five columns: a number cut in half could be misread.
  strip: { flexGrow: 0, flexShrink: 0, maxWidth: 5 * scoreColumnWidth },
});
