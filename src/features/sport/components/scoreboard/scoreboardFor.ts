/*
 * Decides which component draws the score of a game, or that none does. `scoreboardFor` looks at
 * the sport first, and only if that settles nothing at the view type in the live data, by which it
 * looks up `scoreboards`. It returns the component itself, not an element, so the caller renders
 * it and must cope with `undefined`.
 */
import type { ReactNode } from "react";
import type { GameFields } from "@/core/sport/GameModel";
import { CricketScoreboard } from "./CricketScoreboard";
import { ParticipantsScoreboard } from "./ParticipantsScoreboard";
import { SetsScoreboard } from "./SetsScoreboard";
import { ShootingScoreboard } from "./ShootingScoreboard";
import { ShotsScoreboard } from "./ShotsScoreboard";
import { StandardScoreboard } from "./StandardScoreboard";
import { TeamShootingScoreboard } from "./TeamShootingScoreboard";

interface Props {
  readonly game: GameFields;
  /** Shown above the names, if the scoreboard has space there. */
  readonly action?: ReactNode;
}

/**
 * Boards that take only `game` fit this type too; they ignore `action`.
 */
export type Scoreboard = (props: Props) => ReactNode;

/**
 * The keys are the values of `viewType`, so a new view type needs an entry here.
 */
const scoreboards = {
  standard: StandardScoreboard,
  setsView: SetsScoreboard,
  shotsView: ShotsScoreboard,
  shootingView: ShootingScoreboard,
  shootingTeamsView: TeamShootingScoreboard,
};

/** The scoreboard for a game, by its sport or else by the backend's data. */
export function scoreboardFor(game: GameFields): Scoreboard | undefined {
  const { sport, liveData, score1, score2 } = game;
  const { viewType } = liveData;
  switch (sport.id) {
    case 17: // boxing
    case 44: // mixed martial arts
      return undefined;
    case 19:
      return CricketScoreboard;
    case 25: // Formula 1
    case 89: // politics
      return ParticipantsScoreboard;
    case 38:
    case 124:
    case 210:
    case 219:
      return viewType === "shootingTeamsView" ? TeamShootingScoreboard : ShootingScoreboard;
  }
  // The scores are strings, so this joins them: "0" and "0" give "00", which hides the board,
  // while "0" and "1" give "01", which shows it. Other view types are shown even at "00".
  const score = score1 + score2;
  if (viewType === "standard" && (score === "" || score === "00")) return undefined;
  return scoreboards[viewType];
}
