import type { Naming } from "../data/names";
import type { Forecast } from "../odds/Forecast";

export interface Score {
  readonly home: number;
  readonly away: number;
}

export type Side = keyof Score;

/**
 * What a forecast or market covers: the game, the game without overtime, all points of its sets, or one
 * period.
 */
export type Scope = "game" | "regular" | "points" | number;

/** Rules that every sport has. */
export interface CommonRules {
  readonly naming: Naming;
  /** The sport's term for a period: "half", "set". */
  readonly period: string;
  /** The sport's term for what is counted: "goals", "games". */
  readonly score: string;
  /** Approximate length of a game. */
  readonly hours: number;
  /** How much a difference in strength matters. */
  readonly sway: number;
}

/** The simulation of one game, by the sport's rules and random numbers. */
export interface Play {
  readonly isOver: boolean;
  /** The deciding score: goals, points or sets. */
  readonly score: Score;
  /** Scores of all periods so far. */
  readonly periods: readonly Score[];
  /** The current period, from 1; during a break the next one. */
  readonly period: number;
  /** For the fields "current_game_state" and "current_game_time". */
  readonly state: string;
  readonly time: string;
  /** The score within the current game of tennis: "15", "40", "A". */
  readonly points?: { readonly home: string; readonly away: string };
  /** Plays the next attack or point. Returns the seconds until the one after it. */
  step(): number;
  /**
   * Forecasts the final score from the current state. `opinion` has the factors by which bettors over-
   * or underrate each side. Returns `undefined` if the scope is over, or unknown to the sport.
   */
  forecast(scope: Scope, opinion: Score): Forecast | undefined;
}

export const nil: Score = { home: 0, away: 0 };

export function add(one: Score, other: Score): Score {
  return { home: one.home + other.home, away: one.away + other.away };
}
