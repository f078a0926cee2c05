/*
 * Checks that the list of starred games and the stored stars stay in step, against a fake backend
 * and fake preferences. Each test begins with games 3 and 5 starred and the list started. `answer`
 * plays the backend's part, `listed` reads the games on the list and `kept` the ids in the
 * preferences.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { parseCasinoGame } from "@/core/content/parseCasinoGame";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FavoriteGamesController } from "./FavoriteGamesController";
import { FavoritesController } from "./FavoritesController";

let backend: FakeBackend;
let phone: FakePhone;
let stars: FavoritesController;
let games: FavoriteGamesController;

beforeEach(() => {
  backend = new FakeBackend();
  phone = new FakePhone();
  // "x" is dropped on reading but stays in the preferences until the next save writes the ids
  // back.
  phone.preferences.save("FAVORITES_SPORTS", ["3", "x", "5"]);
  stars = new FavoritesController(phone.preferences);
  games = new FavoriteGamesController(backend, stars);
  games.start();
});
afterEach(() => games.dispose());

const answer = (rid: string, ...ids: number[]) => {
  const game = Object.fromEntries(ids.map((id) => [id, { id }]));
  const competition = { 1: { id: 1, game } };
  const data = { sport: { 1: { id: 1, region: { 1: { id: 1, competition } } } } };
  backend.answer(rid, { subid: rid, data });
};
const listed = () => games.games.map(({ id }) => id);
const kept = () => phone.preferences.read("FAVORITES_SPORTS", []);

test("a game loses its star once it's over, not while it has no prices", () => {
  answer("SUBS_FAVORITE_GAMES", 3);
  expect(kept()).toEqual(["3", "x", "5"]);
  // Game 5 is missing from the list but still exists, so it keeps its star.
  backend.answer("GET_FAVORITE_GAME_IDS", { game: { 5: { id: 5 } } });
  expect(stars.gameIds).toEqual([3, 5]);

  games.refresh();
  answer("SUBS_FAVORITE_GAMES", 3);
  // A refusal says nothing about which games exist, so no star may be taken because of it.
  backend.refuse("GET_FAVORITE_GAME_IDS");
  expect(stars.gameIds).toEqual([3, 5]);

  games.refresh();
  answer("SUBS_FAVORITE_GAMES", 3);
  // Now the backend answers without game 5. Forgetting it saves the ids anew, which also removes
  // "x".
  backend.answer("GET_FAVORITE_GAME_IDS", { game: {} });
  expect(kept()).toEqual(["3"]);
});

test("a game that ends while the player looks on loses its star, too", () => {
  answer("SUBS_FAVORITE_GAMES", 3, 5);
  // A null takes the game off the list. The list shrinks from two games to one, and that sets off
  // the check.
  const game = { 5: null };
  backend.push("SUBS_FAVORITE_GAMES", {
    sport: { 1: { region: { 1: { competition: { 1: { game } } } } } },
  });
  backend.answer("GET_FAVORITE_GAME_IDS", { game: {} });
  expect(kept()).toEqual(["3"]);
});

test("without its star a game leaves at once, and the others stay until the answer", () => {
  answer("SUBS_FAVORITE_GAMES", 3, 5);
  stars.toggleSportFavourite(3);
  expect(listed()).toEqual([5]);
  stars.toggleSportFavourite(7);
  expect(listed()).toEqual([5]);
  const name = backend.sent.at(-1)?.rid ?? "";
  answer(name, 5, 7);
  expect(listed()).toEqual([5, 7]);
  expect(kept()).toEqual(["5", "7"]);
});

test("a casino game's star sends no request", () => {
  // Discards what `start` has sent, so that only requests caused by the star are left to compare.
  backend.takeSent();
  stars.toggleCasinoFavourite(parseCasinoGame({ id: 9 }));
  expect([stars.casinoIds, backend.takeSent()]).toEqual([["9"], []]);
});

test("the last star leaves an empty list, and no subscription", () => {
  answer("SUBS_FAVORITE_GAMES", 3, 5);
  backend.takeSent();
  stars.forgetGames([3, 5]);
  expect([games.status, listed()]).toEqual(["loaded", []]);
  expect(backend.takeSent().map(({ command }) => command)).toEqual(["unsubscribe"]);
});
