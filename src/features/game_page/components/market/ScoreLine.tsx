import { StyleSheet, View } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import type { GameFields } from "@/core/sport/GameModel";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { GameTime } from "@/features/sport/components/GameTime";
import { isGameNotStarted } from "@/features/sport/components/isGameNotStarted";
import { scorePair } from "@/features/sport/components/teamScore";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";

interface Props {
  readonly game: GameFields;
  readonly isScoreHidden: boolean;
  /** Leaves space for two buttons at its end, instead of one. */
  readonly hasSecondButton?: boolean;
}

/** The collapsed scoreboard: teams and score in one line. */
export function ScoreLine({ game, isScoreHidden, hasSecondButton = false }: Props) {
  const { divider: borderColor } = useAppTheme();
  // Wraps the minute and the score, so that right-to-left text around them doesn't reorder their
  // digits and signs.
  const leftToRight = useLeftToRight();
  // The home team is always on the left, as on the scoreboard.
  const flexDirection = useIsRightToLeft() ? "row-reverse" : "row";
  // An empty `team2Name` means there is no second side, and its element is left out so that no gap
  // remains.
  const { team1Name, team2Name, info } = game;
  // An empty minute, before the start or when the feed gives none, drops the whole minute element.
  // Otherwise a bare apostrophe would be shown.
  const minute = isGameNotStarted(game) ? "" : info.currentGameTime;
  // In a right-to-left layout `row` already runs from the right, so `row-reverse` is what puts the
  // first team back on the left.
  return (
    <View style={[styles.line, hasSecondButton && styles.short, { borderColor }]}>
      {Boolean(minute) && (
        <View style={styles.minute}>
          <AppText size="small" weight={600} color="errorText" maxFontSizeMultiplier={1.2}>
            {leftToRight(`${minute}'`)}
          </AppText>
        </View>
      )}
      <View style={[styles.game, { flexDirection }]}>
        <Team name={team1Name} />
        {isGameNotStarted(game) ? (
          <GameTime game={game} />
        ) : (
          <AppText weight={700} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.score}>
            {leftToRight(scorePair(game, isScoreHidden))}
          </AppText>
        )}
        {team2Name !== "" && <Team name={team2Name} />}
      </View>
    </View>
  );
}

const Team = ({ name }: { readonly name: string }) => (
  <AppText weight={500} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
    {name}
  </AppText>
);

/**
 * The side padding of 44 leaves room for one button, and 88 for two. `minute` is positioned
 * absolutely within that padding, so it doesn't push the teams off centre. Long names shrink and
 * are cut, while the score keeps its full width.
 */
const styles = StyleSheet.create({
  line: { height: 44, paddingHorizontal: 44, borderBottomWidth: 1 },
  short: { paddingEnd: 88 },
  minute: { position: "absolute", top: 0, bottom: 0, start: 16, justifyContent: "center" },
  game: { flex: 1, alignItems: "center", justifyContent: "center", gap: 8 },
  name: { flexShrink: 1 },
  score: { flexShrink: 0 },
});
