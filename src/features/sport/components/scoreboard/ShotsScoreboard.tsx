/*
 * Draws the board of a contest in which one competitor makes numbered attempts. The upper part
 * holds the time, the competitor and their score; below a divider, a row that scrolls sideways has
 * one tile for each entry of `liveData.attempts`. Data flow one way, from `game` through the board
 * into the tiles, and nothing here keeps state.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { LiveAttempt } from "@/core/sport/GameLiveData";
import type { GameFields } from "@/core/sport/GameModel";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { GameTimeLine } from "./GameTimeLine";
import { ScoreBox } from "./ScoreBox";
import { TeamRow } from "./TeamRows";

/** One competitor's attempts in a row: made, missed, still to come. */
export function ShotsScoreboard({ game }: { readonly game: GameFields }) {
  // Only the first team's fields are read, and `ScoreBox` gets no `away`, since this board has no
  // second row.
  const { team1Id, team1Name, score1, liveData } = game;
  return (
    <View style={styles.board}>
      <View style={styles.top}>
        <View style={styles.competitor}>
          <GameTimeLine game={game} />
          <TeamRow teamId={team1Id} name={team1Name} teamNumber={1} hasLogo />
        </View>
        <View style={styles.points}>
          <AppText
            size="small"
            weight={600}
            color="textSecondary"
            maxFontSizeMultiplier={1.2}
            style={styles.pointsTitle}
          >
            {translate("GAME_VIEW.POINTS")}
          </AppText>
          <ScoreBox home={score1} />
        </View>
      </View>
      <HairlineDivider />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.attempts}
      >
        {liveData.attempts.map((attempt, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an attempt is known by its number.
          <AttemptTile key={index} number={index + 1} attempt={attempt} />
        ))}
      </ScrollView>
    </View>
  );
}

interface TileProps {
  readonly number: number;
  readonly attempt: LiveAttempt;
}

function AttemptTile({ number, attempt: { value, isScored } }: TileProps) {
  const colors = useAppTheme();
  // The choice shows only when `value` is not 0: a 2 with `isScored` is drawn on the green fill, a
  // 2 without it on the other. With 0 the box below stays blank, but the tile keeps its number and
  // place.
  const fill = isScored ? colors.badgeGreenFill : colors.liveBadgeFill;
  // One element serves twice, as the short line on either side of the number. React allows this,
  // as elements are mere descriptions.
  const rule = <View style={[styles.rule, { backgroundColor: colors.divider }]} />;
  return (
    <View style={[styles.tile, { borderColor: colors.divider }]}>
      <View style={styles.number}>
        {rule}
        <AppText size="caption" weight={600} color="textSecondary" maxFontSizeMultiplier={1.2}>
          {number}
        </AppText>
        {rule}
      </View>
      <View style={[styles.result, value !== 0 && { backgroundColor: fill }]}>
        {value !== 0 && (
          <AppText weight={600} color="onBadge" maxFontSizeMultiplier={1.2}>
            {value}
          </AppText>
        )}
      </View>
    </View>
  );
}

/**
 * `flexGrow` in `attempts` stretches the content to the width of the scroll view, so that
 * `space-evenly` can spread a few tiles; many tiles make it wider, and it scrolls. The fixed
 * height and `minWidth` of `result` keep an empty box from collapsing.
 */
const styles = StyleSheet.create({
  board: { gap: 8 },
  top: { flexDirection: "row", gap: 8, paddingStart: 16, paddingEnd: 8 },
  competitor: { flex: 1 },
  points: { alignItems: "center" },
  pointsTitle: { lineHeight: 24 },
  attempts: { flexGrow: 1, justifyContent: "space-evenly", gap: 6, paddingHorizontal: 8 },
  tile: { alignItems: "center", gap: 4, padding: 4, borderRadius: 5, borderWidth: 1 },
  number: { flexDirection: "row", alignItems: "center", gap: 2 },
  rule: { width: 4, height: 1 },
  result: {
    minWidth: 24,
    height: 24,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 3,
  },
});
