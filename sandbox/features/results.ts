/*
 * Answers the commands that list games by time, group their competitions by sport, and tell what
 * won in one game. All of them use the same `Archive`, so that an id from a list can be found
 * again by `get_results`. Requests give times in seconds, which `readTimes` turns into the
 * milliseconds that the archive works with.
 */
import type { Json, JsonObject } from "../../src/core/backend/protocol";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import { Archive } from "./results/Archive";
import { listWinners } from "./results/listWinners";
import { describeGame, type PlayedGame } from "./results/PlayedGame";

/**
 * In ms. The backend searches results by a start time that is this much too early, but competitions by
 * the right one.
 */
const delay = 7_200_000;

/** Final results, and the scores of live games. */
export function results(world: World) {
  const archive = new Archive(world);

  world.command("get_result_games", (params) => {
    const { live, sport_id, competition_id } = params;
    const { from, to } = readTimes(params);
    // Only the number 1 asks for live games. The times don't narrow those down, but must still be
    // numbers, as `readTimes` has run before.
    const games = live === 1 ? archive.listLive() : archive.list(from + delay, to + delay);
    const wanted = games.filter(
      ({ sport, competition }) =>
        sport.id === sport_id &&
        (competition_id === undefined || competition.id === competition_id),
    );
    return { games: { game: wanted.map(describeGame) } };
  });

  world.command("get_active_competitions", (params) => {
    const { from, to } = readTimes(params);
    return { details: groupBySport(params.is_live ? archive.listLive() : archive.list(from, to)) };
  });

  world.command("get_results", ({ game_id }) => {
    // An id that isn't a number becomes `NaN`, which equals no id, so it ends in the refusal
    // below.
    const game = archive.find(Number(game_id));
    if (!game) throw new Refusal(codes.badRequest);
    return { lines: { line: listWinners(game) } };
  });
}

function readTimes({ from_date, to_date }: JsonObject) {
  if (typeof from_date !== "number" || typeof to_date !== "number") {
    throw new Refusal(codes.badRequest);
  }
  return { from: from_date * 1000, to: to_date * 1000 };
}

/**
 * Works upwards from the games, so regions and sports without a game don't appear. The sets
 * compare by identity: games of one competition must share the same object, or it would be listed
 * twice.
 */
function groupBySport(games: readonly PlayedGame[]): Json[] {
  const competitions = [...new Set(games.map(({ competition }) => competition))];
  const regions = [...new Set(competitions.map(({ parent }) => parent!))];
  const sports = [...new Set(regions.map(({ parent }) => parent!))];
  const name = ({ id, fields }: (typeof competitions)[number]) => ({ Id: id, Name: fields.name });
  return sports
    .sort((a, b) => Number(a.fields.order) - Number(b.fields.order))
    .map((sport) => ({
      ...name(sport),
      Regions: regions
        .filter(({ parent }) => parent === sport)
        .map((region) => ({
          ...name(region),
          Competitions: competitions.filter(({ parent }) => parent === region).map(name),
        })),
    }));
}
