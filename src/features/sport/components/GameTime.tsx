import { type ComponentProps, memo } from "react";
import type { DateFormat } from "@/core/formats/DateFormats";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import type { GameFields } from "@/core/sport/GameModel";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { gameTimeText } from "./gameTimeText";
import { isGameNotStarted } from "./isGameNotStarted";
import { TimeLabel } from "./TimeLabel";

/**
 * Props that are passed on to `TimeLabel`. `GameTime` sets the other three as plain values, so that a
 * new score doesn't re-render the label.
 */
type Look = Omit<ComponentProps<typeof TimeLabel>, "first" | "second" | "isRunning">;

interface Props extends Look {
  readonly game: GameFields;
  /** The format of the start time, which is shown until the game begins. */
  readonly format?: DateFormat;
}

/** The start time of a game or, once it has begun, its period and minute. */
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
