import type { Json, JsonObject } from "@/core/backend/protocol";
import { asText } from "../parsing/singleValues";
import { readList, readNumber, readObject, readOptional } from "./readValue";

/** The scoreboard's layout. */
export type LiveGameViewType =
  "standard" | "setsView" | "shotsView" | "shootingView" | "shootingTeamsView";

/** One value for each team, as a text. */
export interface StatPair {
  readonly team1: string;
  readonly team2: string;
}

export interface LiveAttempt {
  readonly value: number;
  readonly isScored: boolean;
}

export interface GameLiveData {
  /** The score of each set, half, quarter or period, first to last. */
  readonly setScores: readonly StatPair[];
  readonly periodsValues: JsonObject;
  readonly passes: StatPair | undefined;
  readonly periodPointsAway: readonly Json[] | undefined;
  readonly periodPointsHome: readonly Json[] | undefined;
  readonly attempts: readonly LiveAttempt[];
  readonly viewType: LiveGameViewType;
}

const scoredType = "5";
const nothing: GameLiveData = {
  setScores: [],
  periodsValues: {},
  passes: undefined,
  periodPointsAway: undefined,
  periodPointsHome: undefined,
  attempts: [],
  viewType: "standard",
};

export function readGameLiveData(game: JsonObject): GameLiveData {
  // Most games of a list haven't begun: they share one object.
  if (!game.stats && !game.info) return nothing;
  const stats = readObject(game.stats);
  const info = readObject(game.info);
  const setScores = readSetScores(stats);
  const passes = readObject(stats.passes);
  const periodsValues = readObject(info.periods_values);
  const periodPointsAway = readOptional(info.period_points_away, readList);
  const periodPointsHome = readOptional(info.period_points_home, readList);
  const attempts = readAttempts(game.live_events, readNumber(info.total_attempts));

  let viewType: LiveGameViewType = setScores.length > 0 ? "setsView" : "standard";
  if (attempts.length > 0) viewType = "shotsView";
  if (Object.keys(periodsValues).length > 0) viewType = "shootingView";
  if (periodPointsAway && periodPointsHome) viewType = "shootingTeamsView";

  return {
    setScores,
    periodsValues,
    passes: "team1_value" in passes ? readStatPair(passes) : undefined,
    periodPointsAway,
    periodPointsHome,
    attempts,
    viewType,
  };
}

function readSetScores(stats: JsonObject): readonly StatPair[] {
  const scores: StatPair[] = [];
  for (let found = stats.score_set1; found; found = stats[`score_set${scores.length + 1}`]) {
    scores.push(readStatPair(readObject(found)));
  }
  return scores;
}

export const readStatPair = (raw: JsonObject): StatPair => ({
  team1: asText(raw.team1_value) ?? "0",
  team2: asText(raw.team2_value) ?? "0",
});

/** The attempts to score so far, earliest first, then an empty one for each that is still to come. */
function readAttempts(raw: Json | undefined, total: number): readonly LiveAttempt[] {
  if (total <= 0) return [];
  const events = readList(raw)
    .map(readObject)
    .sort((a, b) => readNumber(a.time) - readNumber(b.time));
  return Array.from({ length: Math.min(total, maxAttempts) }, (_, index) => {
    const event = events[index] ?? {};
    return {
      value: readNumber(event.event_value),
      isScored: String(event.type_id) === scoredType,
    };
  });
}

/** No contest has more; a wrong number must not fill the memory. */
const maxAttempts = 1000;
