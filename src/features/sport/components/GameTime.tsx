import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { DateFormat } from "@/core/formats/DateFormats";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import type { ColorRole } from "@/core/theme/colorRoles";
import type { TextSize } from "@/core/theme/typography";
import { AppText } from "@/ui_kit/AppText";
import { useLeftToRight } from "@/ui_kit/useLeftToRight";
import type { GameFields } from "../data/GameModel";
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

// Date and time are one unit in two colours, in this order wherever people read from.
const leftToRightStart = "\u2066";
const leftToRightEnd = "\u2069";

/** It takes plain texts: a new score or price of the game doesn't draw it again. */
const TimeLabel = memo(function TimeLabel(props: LabelProps) {
  const { first, second, isRunning, isVertical, size = "caption", color, isHidden } = props;
  const isRightToLeft = useIsRightToLeft();
  const firstColor = color ?? (isRunning ? "errorText" : "textPrimary");
  const common = { size, numberOfLines: 1, maxFontSizeMultiplier: 1.2 };
  const shown = (text: string) => (isHidden ? "-" : text);

  if (second === undefined) {
    return (
      <AppText {...common} weight={600} color={firstColor} style={styles.label}>
        {shown(first)}
      </AppText>
    );
  }
  const secondColor = color ?? "textSecondary";
  if (isVertical) {
    return (
      <View>
        <AppText {...common} weight={600} color={firstColor} style={styles.label}>
          {shown(first)}
        </AppText>
        <AppText {...common} color={secondColor} style={styles.label}>
          {shown(second)}
        </AppText>
      </View>
    );
  }
  return (
    <AppText {...common} weight={600} color={firstColor} style={styles.label}>
      {isRightToLeft && leftToRightStart}
      {`${shown(first)} `}
      <AppText size={size} color={secondColor}>
        {shown(`/ ${second}`)}
      </AppText>
      {isRightToLeft && leftToRightEnd}
    </AppText>
  );
});

const styles = StyleSheet.create({
  label: { textAlign: "center" },
});
