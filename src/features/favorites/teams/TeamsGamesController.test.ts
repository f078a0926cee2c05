/*
 * Takes `TeamsGamesController` from the stored teams to one team, to another and back to all, with
 * a fake backend that answers when the test says so.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { FavoriteTeamsController } from "@/features/stars/teams/FavoriteTeamsController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { TeamsGamesController } from "./TeamsGamesController";

test("one team's games never stand under another's, and a team's choice brings its games", () => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const teams = new FavoriteTeamsController(backend, player);
  const games = new TeamsGamesController(backend, teams);
  const wantedGames = () => {
    const where = backend.takeSent().at(-1)?.params?.where as { game: JsonObject } | undefined;
    return where?.game.id;
  };
  teams.start();
  player.load();
  games.start(5);
  const configs = { 5: { TeamId: 5 }, 7: { TeamId: 7 } };
  const data = { sportFavoriteTeams: { _id: "d1", configs } };
  backend.answer("SPORT_FAVORITE_TEAMS", { details: { data } });
  expect(JSON.stringify(backend.takeSent().at(-1))).toContain('"team1_id":{"@in":[5]}');

  // The lookup for team 5 is still open here. Its game 50 must be dropped, so the list goes on
  // loading until the second lookup, with the suffix `_2`, is answered.
  games.selectTeam(7);
  backend.answer("MY_TEAMS_GAMES_IDS_LIST", { game: { 50: {} } });
  expect(games.status).toBe("loading");
  backend.answer("MY_TEAMS_GAMES_IDS_LIST_2", { game: { 70: {}, x: {} } });
  // Of the keys `70` and `x`, only the first is an integer.
  expect(wantedGames()).toEqual({ "@in": [70] });

  // A lookup that finds no games must end as loaded and empty, not go on waiting.
  games.selectTeam(undefined);
  backend.answer("MY_TEAMS_GAMES_IDS_LIST", { game: {} });
  expect([games.status, games.games]).toEqual(["loaded", []]);
  teams.dispose();
  games.dispose();
});
