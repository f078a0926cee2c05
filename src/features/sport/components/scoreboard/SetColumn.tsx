/*
 * Turns one entry of `setScores` into a `ScoreColumn`, with a spoken label that names the part of
 * the game.
 */
import { translate } from "@/core/localization/translate";
import type { GameFields } from "@/core/sport/GameModel";
import { gameTimeText } from "../gameTimeText";
import { ScoreColumn } from "./ScoreColumn";

interface Props {
  readonly game: GameFields;
  /** Zero-based. */
  readonly index: number;
}

/** The score of one set, or whatever the sport has instead. */
export function SetColumn({ game: { sport, liveData }, index }: Props) {
  // Without an entry both sides get "0", a tie, so neither is muted.
  const { team1, team2 } = liveData.setScores[index] ?? { team1: "0", team2: "0" };
  // States count from 1: index 0 asks for "set1".
  const part = gameTimeText(sport.id, `set${index + 1}`);
  return (
    <ScoreColumn
      title={`${index + 1}`}
      label={translate("SPORT.SCOREBOARD.PART_SCORE", { part, team1, team2 })}
      scores={{ team1, team2 }}
      isCurrent={index + 1 === liveData.setScores.length}
    />
  );
}
