/*
 * Defines the common shape of current games and those the archive generates, and writes a game as
 * a row of text and ids. The score's format depends on the sport and on the number of periods.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Item } from "../../ItemStore";
import type { Sport } from "../../sport/data/sports";
import type { Team } from "../../sport/Game";
import type { Play, Score } from "../../sport/play/Play";

/** An ended or live game. */
export interface PlayedGame {
  /**
   * Only the id, so that games fit which the archive makes without a full item.
   */
  readonly item: Pick<Item, "id">;
  readonly sport: Sport;
  /**
   * Its parent must be the region, which `describeGame` reads without a check.
   */
  readonly competition: Item;
  readonly teams: readonly [Team, Team];
  /** Milliseconds since the epoch. */
  readonly kickOff: number;
  readonly play: Play;
}

/** A game as a row in the list of results. */
export function describeGame(game: PlayedGame): JsonObject {
  const { item, sport, competition, teams, kickOff, play } = game;
  const region = competition.parent!;
  const [home, away] = teams;
  return {
    game_id: String(item.id),
    team1_id: home.id,
    team1_name: home.name,
    team2_id: away.id,
    team2_name: away.name,
    scores: writeScores(sport, play),
    sport_id: String(sport.id),
    sport_name: sport.name,
    region_id: region.id,
    region_name: region.fields.name,
    region_alias: region.fields.alias,
    competition_id: competition.id,
    competition_name: competition.fields.name,
    date: Math.floor(kickOff / 1000),
  };
}

const cricket = 19;

/**
 * With two periods of 1:0 and 1:1 the text is "2:1 (1:0, 1:1)". A single period gets no brackets.
 * Cricket is written without periods, as in "180 - 175".
 */
function writeScores({ id }: Sport, { score, periods }: Play): string {
  if (id === cricket) return `${score.home} - ${score.away}`;
  const write = ({ home, away }: Score) => `${home}:${away}`;
  const parts = periods.length > 1 ? ` (${periods.map(write).join(", ")})` : "";
  return write(score) + parts;
}
