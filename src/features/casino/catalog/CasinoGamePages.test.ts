import { expect, test, vi } from "vitest";
import type { CasinoGamesResult } from "@/core/content/cmsPagedResult";
import { HttpError } from "@/core/http/HttpError";
import { reconnects } from "@/core/http/reconnects";
import { takeErrors } from "~tests/reportedErrors";
import { CasinoGamePages } from "./CasinoGamePages";

/** Opens a list of games. `asked` has its requests, which the test answers or lets fail. */
function openPages() {
  const asked: {
    page: number;
    answer(ids: number[], total: number, lastPage?: number): void;
    fail(): void;
  }[] = [];
  const pages = new CasinoGamePages(
    (page) =>
      new Promise<CasinoGamesResult>((resolve, reject) =>
        asked.push({
          page,
          fail: () => reject(new HttpError("offline")),
          answer: (ids, total, lastPage = Math.ceil(total / 24)) =>
            resolve({
              games: ids.map((id) => ({ id, name: id === 13 ? [] : `Game ${id}` })),
              total,
              currentPage: page,
              lastPage,
            }),
        }),
      ),
  );
  const settle = () => vi.advanceTimersByTimeAsync(0);
  return { pages, asked, settle, ids: () => pages.games.map(({ id }) => Number(id)) };
}

const range = (from: number, count: number) => Array.from({ length: count }, (_, n) => from + n);

test("loads page by page, without duplicates, and counts all games", async () => {
  const { pages, asked, settle, ids } = openPages();
  pages.start();
  pages.loadMore();
  expect(asked.map(({ page }) => page)).toEqual([1]);
  // Game 13 can't be parsed.
  asked[0]?.answer(range(1, 24), 50);
  await settle();
  expect(takeErrors()).toHaveLength(1);
  expect(ids()).toEqual(range(1, 24).filter((id) => id !== 13));

  // New games have moved the list in the meantime: the second page begins with the last two games of the
  // first.
  pages.loadMore();
  asked[1]?.answer(range(23, 24), 50);
  await settle();
  expect(ids().slice(-3)).toEqual([44, 45, 46]);
  expect(new Set(ids()).size).toBe(45);

  pages.loadMore();
  expect(asked[2]?.page).toBe(3);
  asked[2]?.answer([49, 50], 50);
  await settle();
  expect(pages.isComplete).toBe(true);
  pages.loadMore();
  expect(asked).toHaveLength(3);
});

test("loads up to the last page if the catalogue gives no total", async () => {
  const { pages, asked, settle } = openPages();
  pages.start();
  for (const [request, isComplete] of [false, false, true].entries()) {
    asked[request]?.answer(range(101 + request * 24, 24), 0, 3);
    await settle();
    expect(pages.isComplete).toBe(isComplete);
    pages.loadMore();
  }
  expect(asked).toHaveLength(3);
});

test("retries a failed page, and keeps the loaded ones", async () => {
  const { pages, asked, settle, ids } = openPages();
  pages.start();
  asked[0]?.answer(range(101, 24), 48);
  await settle();
  pages.loadMore();
  asked[1]?.fail();
  await settle();
  expect([pages.status, pages.isComplete, ids().length]).toEqual(["error", false, 24]);
  pages.loadMore();
  expect(asked[2]?.page).toBe(2);

  // A new filter: the late answer to the old one must be ignored.
  pages.clear();
  asked[2]?.answer(range(125, 24), 48);
  await settle();
  expect([pages.status, ids()]).toEqual(["init", []]);
});

test("loads each page once, however many games are left out, and the last one again once it has grown", async () => {
  const { pages, asked, settle, ids } = openPages();
  pages.start();
  // Only 20 of the page's 24 games: the catalogue leaves out those that aren't for this country.
  asked[0]?.answer(range(101, 20), 30);
  await settle();
  pages.loadMore();
  expect(asked[1]?.page).toBe(2);
  asked[1]?.answer(range(125, 6), 30);
  await settle();
  expect([pages.isComplete, ids().length]).toEqual([true, 26]);

  pages.refresh();
  asked[2]?.answer(range(101, 20), 50);
  await settle();
  for (const [request, page, games] of [
    [3, 2, range(125, 24)],
    [4, 3, range(149, 2)],
  ] as const) {
    pages.loadMore();
    expect(asked[request]?.page).toBe(page);
    asked[request]?.answer(games, 50);
    await settle();
  }
  expect([pages.isComplete, ids().length]).toEqual([true, 46]);
});

test("refreshing a complete list doesn't load beyond its last page", async () => {
  const { pages, asked, settle } = openPages();
  pages.start();
  // Only 20 of the page's 24 games: the catalogue leaves out those that aren't for this country.
  asked[0]?.answer(range(101, 20), 48);
  await settle();
  pages.loadMore();
  asked[1]?.answer(range(125, 24), 48);
  await settle();
  pages.refresh();
  asked[2]?.answer(range(101, 20), 48);
  await settle();
  pages.loadMore();
  expect([pages.isComplete, asked.length]).toEqual([true, 3]);
  pages.dispose();
});

test("a short list that has grown continues with its second page", async () => {
  const { pages, asked, settle } = openPages();
  pages.start();
  asked[0]?.answer(range(101, 20), 20);
  await settle();
  pages.refresh();
  asked[1]?.answer(range(101, 24), 30);
  await settle();
  pages.loadMore();
  expect(asked[2]?.page).toBe(2);
  pages.dispose();
});

test("loads more after a refresh if the player reached the end in the meantime", async () => {
  const { pages, asked, settle, ids } = openPages();
  pages.start();
  asked[0]?.answer(range(101, 24), 72);
  await settle();
  pages.refresh();
  // `FlashList` reports only once that the player is near the end, until it gets more games.
  pages.loadMore();
  expect(asked.map(({ page }) => page)).toEqual([1, 1]);
  asked[1]?.answer(range(101, 24), 72);
  await settle();
  expect(asked[2]?.page).toBe(2);
  asked[2]?.answer(range(125, 24), 72);
  await settle();
  expect(ids()).toEqual(range(101, 48));
});

test("an open list retries on reconnect", async () => {
  const { pages, asked, settle, ids } = openPages();
  const search = openPages();
  for (const list of [{ pages, asked }, search]) {
    list.pages.loadMore();
    list.asked[0]?.fail();
  }
  await settle();
  pages.start();
  reconnects.add();
  expect([asked.length, search.asked.length]).toEqual([2, 1]);
  asked[1]?.answer([1, 2], 2);
  await settle();
  expect([pages.status, ids()]).toEqual(["loaded", [1, 2]]);
  reconnects.add();
  expect(asked).toHaveLength(2);
  search.pages.dispose();
});
