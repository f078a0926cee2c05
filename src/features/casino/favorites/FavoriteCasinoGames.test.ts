/*
 * Runs `FavoriteCasinoGames` with the real catalogue and the real favourites controller, on top of
 * fake preferences and a fake CMS request. The tests toggle stars and compare the games shown with
 * the requests sent. Time is vitest's fake clock, so loads and retries move on when a test
 * advances it.
 */
import { expect, test, vi } from "vitest";
import type { CmsClient } from "@/core/content/CmsClient";
import { parseCasinoGame } from "@/core/content/parseCasinoGame";
import type { HttpQuery } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { FavoritesController } from "@/features/stars/FavoritesController";
import { FakePhone } from "~tests/FakePhone";
import { CasinoCatalog } from "../catalog/CasinoCatalog";
import { FavoriteCasinoGames } from "./FavoriteCasinoGames";

const gameOf = (id: string) => parseCasinoGame({ id, name: `Game ${id}` });

test("games come and go with their stars", async () => {
  const { preferences } = new FakePhone();
  preferences.save("FAVORITES_CASINO", ["1", "gone", "3"]);
  const asked: unknown[] = [];
  // Knows every id except "gone", which plays a starred game that has left the catalogue. `asked`
  // records the ids of each request.
  const fetchCmsJson = async (_url: string, { ids }: HttpQuery) => {
    asked.push(ids);
    return String(ids)
      .split(",")
      .filter((id) => id !== "gone")
      .map((id) => ({ id }));
  };
  const stars = new FavoritesController(preferences);
  const catalog = new CasinoCatalog({ fetchCmsJson } as unknown as CmsClient);
  const games = new FavoriteCasinoGames(catalog, stars);
  // Advancing by 0 ms passes no time, but lets the pending promises settle.
  const shown = async () => {
    await vi.advanceTimersByTimeAsync(0);
    return games.games.map(({ id }) => id);
  };
  games.open();
  expect(await shown()).toEqual(["1", "3"]);

  // The result is read without waiting, since a lost star has to take its game away at once.
  // Neither this nor the sport star below may cause a request, so `asked` still has one entry.
  stars.toggleCasinoFavourite(gameOf("1"));
  expect(games.games.map(({ id }) => id)).toEqual(["3"]);
  stars.toggleSportFavourite(5);
  expect(asked).toEqual(["1,gone,3"]);

  // A new star loads the whole list again. "gone" stays among the saved favourites although no
  // game is shown for it.
  stars.toggleCasinoFavourite(gameOf("7"));
  expect(await shown()).toEqual(["3", "7"]);
  expect(preferences.read("FAVORITES_CASINO", [])).toEqual(["gone", "3", "7"]);

  // Without any stars left the list counts as loaded, and no third request is sent.
  for (const id of ["gone", "3", "7"]) stars.toggleCasinoFavourite(gameOf(id));
  expect([await shown(), games.status, asked.length]).toEqual([[], "loaded", 2]);
  games.dispose();
});

test("stars that change while their games load, or can't, lose no others", async () => {
  const { preferences } = new FakePhone();
  preferences.save("FAVORITES_CASINO", ["1", "2"]);
  let isDown = false;
  const fetchCmsJson = async (_url: string, { ids }: HttpQuery) => {
    // The delay leaves room to change stars during a request: at 100 ms the one for "1,2" is still
    // running when "2" loses its star, and its late answer must not bring "2" back.
    await new Promise((resolve) => setTimeout(resolve, 200));
    if (isDown) throw new HttpError("offline");
    return String(ids)
      .split(",")
      .map((id) => ({ id }));
  };
  const stars = new FavoritesController(preferences);
  const catalog = new CasinoCatalog({ fetchCmsJson } as unknown as CmsClient);
  const games = new FavoriteCasinoGames(catalog, stars);
  const shownAfter = async (ms: number) => {
    await vi.advanceTimersByTimeAsync(ms);
    return games.games.map(({ id }) => id);
  };
  games.open();
  await shownAfter(100);
  stars.toggleCasinoFavourite(gameOf("2"));
  expect(await shownAfter(500)).toEqual(["1"]);

  isDown = true;
  // The load for the new star fails, yet game "1" stays on the screen. Later the 30 seconds give
  // the automatic retry time to succeed without a tap.
  stars.toggleCasinoFavourite(gameOf("3"));
  expect(await shownAfter(500)).toEqual(["1"]);
  isDown = false;
  expect(await shownAfter(30_000)).toEqual(["1", "3"]);
  games.dispose();
});
