import type { Naming } from "../data/names";
import type { Forecast } from "../odds/Forecast";

export interface Score {
  readonly home: number;
  readonly away: number;
}

export type Side = keyof Score;

/** What is forecast: the game, the game without overtime, all points of its sets, or one period. */
export type Scope = "game" | "regular" | "points" | number;

/** What the rules of all sports tell. */
export interface CommonRules {
  readonly naming: Naming;
  /** One part of a game: "half", "set". */
  readonly period: string;
  /** What is counted: "goals", "games". */
  readonly score: string;
  /** How long a game lasts, about. */
  readonly hours: number;
  /** How much a side gains by being better. */
  readonly sway: number;
}

/** One game as it is played. A sport's rules and chance decide what happens. */
export interface Play {
  readonly isOver: boolean;
  /** What decides the game: goals, points, or sets. */
  readonly score: Score;
  /** The periods that have begun. */
  readonly periods: readonly Score[];
  /** The period that is played or, in a pause, comes next; from 1. */
  readonly period: number;
  /** As the protocol's "current_game_state" and "current_game_time". */
  readonly state: string;
  readonly time: string;
  /** The score within a tennis game, as it is called out. */
  readonly points?: { readonly home: string; readonly away: string };
  /** Lets the next thing happen, and returns the seconds until the one after it. */
  step(): number;
  /**
   * How it may end from here. `opinion` says how much more than usual bettors expect of each side.
   * Undefined when the scope is over, or unknown to the sport.
   */
  forecast(scope: Scope, opinion: Score): Forecast | undefined;
}

export const nil: Score = { home: 0, away: 0 };

export function add(one: Score, other: Score): Score {
  return { home: one.home + other.home, away: one.away + other.away };
}
