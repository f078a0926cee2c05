import type { JsonObject } from "@/core/backend/protocol";
import { type GameFields, readGameFields } from "@/core/sport/GameModel";

/** A short description of a game. Without `state`, it starts tomorrow. */
export interface SampleGame {
  readonly sportId: number;
  readonly teams: readonly [home: string, away?: string];
  /** In epoch seconds. */
  readonly startTs?: number;
  readonly state?: string;
  readonly time?: string;
  readonly score?: readonly [home: string, away: string];
  readonly sets?: readonly (readonly [home: number, away: number])[];
  readonly points?: readonly [home: string, away: string];
  readonly info?: JsonObject;
  readonly events?: readonly JsonObject[];
}

const day = 86_400;

/** Builds a game for tests and the components page. */
export function sampleGame(sample: SampleGame): GameFields {
  const { sportId, teams, state = "notstarted", time = "", score = ["", ""], sets = [] } = sample;
  const { points, info, events = [] } = sample;
  const now = Math.floor(Date.now() / 1000);
  const { startTs = state === "notstarted" ? now + day : now - day } = sample;
  const stats: Record<string, JsonObject> = {};
  for (const [index, pair] of sets.entries()) stats[`score_set${index + 1}`] = toPair(pair);
  if (points) stats.passes = toPair(points);
  const place = { order: 0, name: "", alias: "" };
  return readGameFields(
    {
      start_ts: startTs,
      team1_id: idOf(teams[0]),
      team1_name: teams[0],
      team2_id: idOf(teams[1] ?? ""),
      team2_name: teams[1] ?? "",
      info: {
        current_game_state: state,
        current_game_time: time,
        score1: score[0],
        score2: score[1],
        ...info,
      },
      stats,
      live_events: [...events],
    },
    1,
    {
      sport: { ...place, id: sportId, count: 1 },
      region: { ...place, id: 1 },
      competition: { ...place, id: 1, bog: false, isCloudAvailable: false },
    },
  );
}

/** Derives an id from the name, so that teams get different logos. An empty name gives 0: no team. */
const idOf = (name: string) => [...name].reduce((sum, sign) => sum + sign.charCodeAt(0), 0);

const toPair = ([home, away]: readonly [string | number, string | number]): JsonObject => ({
  team1_value: home,
  team2_value: away,
});
