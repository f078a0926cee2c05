/*
 * Drives a paged list of games through a fake fetcher whose promises the tests settle by hand, so
 * they decide when a page arrives, fails or comes too late. A test calls the list without awaiting
 * it, settles the matching entry of `asked`, and awaits `settle` before it reads the result. An
 * index in `asked` counts requests, not pages: a retry or refresh adds an entry for a page that
 * was asked for before.
 */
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
          // At 24 games a page, a total of 50 gives ceil(50 / 24) = 3 pages. A total of 0 would
          // give 0 and end the list at once, so `lastPage` can be passed.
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
  // The first request is still running, so this call must send nothing.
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
  // Page 1 left 23 games, and 22 of page 2 are new: 23 + 22 = 45.
  expect(new Set(ids()).size).toBe(45);

  pages.loadMore();
  expect(asked[2]?.page).toBe(3);
  asked[2]?.answer([49, 50], 50);
  await settle();
  // The page number ends the list, not the count: it holds 47 games of 50.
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
  // The failure left `next` at 2, so the same page is asked for again.
  pages.loadMore();
  expect(asked[2]?.page).toBe(2);

  // A new filter: the late answer to the old one must be ignored.
  pages.clear();
  // The fake fetcher ignores the abort signal and answers anyway; the check in `request` drops the
  // games.
  asked[2]?.answer(range(125, 24), 48);
  await settle();
  expect([pages.status, ids()]).toEqual(["init", []]);
});

test("a list loads anew, unless the player has scrolled on", async () => {
  const { pages, asked, settle, ids } = openPages();
  pages.start();
  asked[0]?.answer(range(101, 24), 48);
  await settle();
  pages.loadMore();
  // The catalogue leaves out games that aren't for this country.
  asked[1]?.answer(range(125, 20), 48);
  await settle();
  const [, second] = pages.games;

  // Two pages are loaded, but the first visible row is still 0, so the new page 1 replaces both.
  pages.refresh();
  pages.loadMore();
  expect(asked.length).toBe(3);
  // Game 101 is gone, and 90 is new.
  asked[2]?.answer([90, ...range(102, 23)], 49);
  await settle();
  // Page 2 of 2 had completed the list; page 1 of ceil(49 / 24) = 3 reopens it.
  expect([ids(), pages.isComplete]).toEqual([[90, ...range(102, 23)], false]);
  expect(pages.games[1]).toBe(second);
  pages.loadMore();
  expect(asked[3]?.page).toBe(2);
  asked[3]?.answer(range(125, 24), 49);
  await settle();

  // `FlashList` asks for more only once for each list, so a request in vain needs a new one.
  const { games } = pages;
  pages.refresh();
  pages.loadMore();
  // `refresh` looks at the row only once the answer is there, so scrolling during the request
  // still counts, and the answer is dropped.
  pages.see([], 7);
  asked[4]?.answer(range(80, 24), 48);
  await settle();
  expect([pages.games, pages.games === games]).toEqual([games, false]);
  pages.loadMore();
  expect(asked[5]?.page).toBe(3);
  pages.dispose();
});

test("an open list retries on reconnect", async () => {
  const { pages, asked, settle, ids } = openPages();
  const search = openPages();
  for (const list of [{ pages, asked }, search]) {
    list.pages.loadMore();
    list.asked[0]?.fail();
  }
  await settle();
  // The status is "error" by now, so this sends nothing itself, but marks the list as open, which
  // lets its retry through.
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
