import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { DateFormat } from "@/core/formats/DateFormats";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import type { GameFields } from "@/core/sport/GameModel";
import type { ColorRole } from "@/core/theme/colorRoles";
import type { FontWeight, TextSize } from "@/core/theme/typography";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { gameTimeText } from "./gameTimeText";
import { isGameNotStarted } from "./isGameNotStarted";

interface Props {
  readonly game: GameFields;
  /** Of the start, before the game. */
  readonly format?: DateFormat;
  /** Date and time below each other. */
  readonly isVertical?: boolean;
  readonly size?: TextSize;
  /** For both parts, in place of their own colours. */
  readonly color?: ColorRole;
  /** Shows that there is a time, but not which. */
  readonly isHidden?: boolean;
}

/** When a game begins, or how far it has come. */
export const GameTime = memo(function GameTime({ game, format = "fullSlash", ...look }: Props) {
  const leftToRight = useLeftToRight();
  if (isGameNotStarted(game)) {
    const [date = "", time] = formatEpochSeconds(game.startTs, format).split("/");
    return <TimeLabel {...look} first={date.trim()} second={time?.trim()} />;
  }
  const { currentGameState, currentGameTime } = game.info;
  const period = gameTimeText(game.sport.id, currentGameState);
  if (!period) return null;
  const minute = currentGameTime && ` ${leftToRight(`${currentGameTime}'`)}`;
  return <TimeLabel {...look} first={period + minute} isRunning />;
});

interface LabelProps extends Omit<Props, "game" | "format"> {
  readonly first: string;
  readonly second?: string;
  readonly isRunning?: boolean;
}

/** It takes plain texts: a new score of the game doesn't draw it again. */
const TimeLabel = memo(function TimeLabel(props: LabelProps) {
  const { first, second, isRunning, isVertical, size = "caption", color, isHidden } = props;
  const isRightToLeft = useIsRightToLeft();
  const partOf = (text: string, weight: FontWeight, ownColor: ColorRole) => (
    <AppText
      testID={`GameTime_buildLabel_Text_${text}`}
      size={size}
      weight={weight}
      color={color ?? ownColor}
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
      style={styles.label}
    >
      {isHidden ? "-" : text}
    </AppText>
  );

  if (isRunning) return partOf(first, 600, "errorText");
  if (second === undefined) return partOf(first, 600, "textPrimary");
  if (isVertical) {
    return (
      <View>
        {partOf(first, 600, "textPrimary")}
        {partOf(second, 400, "textSecondary")}
      </View>
    );
  }
  // The date stands at the left in every language.
  return (
    <View style={[styles.row, isRightToLeft && styles.turnedBack]}>
      {partOf(first, 600, "textPrimary")}
      {partOf(`/ ${second}`, 400, "textSecondary")}
    </View>
  );
});

const styles = StyleSheet.create({
  label: { textAlign: "center" },
  row: { flexDirection: "row", gap: 3 },
  turnedBack: { flexDirection: "row-reverse" },
});
