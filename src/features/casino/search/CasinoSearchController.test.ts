/*
 * Tests the debounced search against a fake CMS client that leaves its requests open in a queue. A
 * test types a text, moves the clock past the pause, takes the oldest request with next, and
 * answers or fails it. The slots are asked first and the live casino after them, so the order of
 * the answers matters.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { CmsClient } from "@/core/content/CmsClient";
import type { HttpQuery } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { CasinoCatalog } from "../catalog/CasinoCatalog";
import { CasinoSearchController } from "./CasinoSearchController";

interface GamesRequest {
  /** The lobby and the page's number. */
  readonly page: string;
  readonly query: HttpQuery;
  readonly signal: AbortSignal;
  /**
   * The total counts the games on all pages and defaults to the ids given, so answer([1]) means a
   * single page. Await it, so that the search has handled the reply before the test checks.
   */
  readonly answer: (ids: readonly number[], total?: number) => Promise<unknown>;
  readonly fail: () => Promise<unknown>;
}

let requests: GamesRequest[];
let search: CasinoSearchController;

beforeEach(() => {
  requests = [];
  // Moving the clock by 0 ms runs the pending promise callbacks without using up any of the typing
  // pause.
  const settle = () => vi.advanceTimersByTimeAsync(0);
  const fetchCmsJson = (url: string, query: HttpQuery, signal: AbortSignal) =>
    new Promise((resolve, reject) => {
      // A request that is already cancelled never enters the queue, so an empty queue also proves
      // that a cancelled search asks no further.
      if (signal.aborted) return reject(new Error("aborted"));
      const currentPage = Number(url.split("/").at(-1));
      requests.push({
        page: `${url.includes("/views/28/") ? "live" : "slots"} ${currentPage}`,
        query,
        signal,
        answer(ids, total = ids.length) {
          const data = ids.map((id) => ({ id, name: `Game ${id}` }));
          // Pages hold 24 games: a total of 30 makes two pages, and a total of 24 makes one.
          resolve({ data, total, currentPage, lastPage: Math.ceil(total / 24) });
          return settle();
        },
        fail() {
          reject(new HttpError("offline"));
          return settle();
        },
      });
    });
  search = new CasinoSearchController(new CasinoCatalog({ fetchCmsJson } as unknown as CmsClient));
});
afterEach(() => search.dispose());

const range = (from: number, count: number) => Array.from({ length: count }, (_, n) => from + n);
const shown = () => search.found?.games.games.map(({ id }) => Number(id));
/**
 * Removes the request it returns, so the queue holds just those that no test step has taken yet.
 */
const next = () => {
  const request = requests.shift();
  if (!request) throw new Error("Nobody asked.");
  return request;
};

test("a new text cancels the search before", async () => {
  search.search("co");
  await vi.advanceTimersByTimeAsync(5000);
  expect([requests.length, search.isSearching]).toEqual([0, false]);

  search.search("com");
  expect(search.isSearching).toBe(true);
  // 900 ms is less than the pause of 1000, so "com" is never sent.
  await vi.advanceTimersByTimeAsync(900);
  search.search("come");
  await vi.advanceTimersByTimeAsync(1000);
  expect(requests.map(({ query }) => query.name)).toEqual(["come"]);

  const older = next();
  search.search("comet ");
  expect(older.signal.aborted).toBe(true);
  // A late answer to the cancelled search must not become the result.
  await older.answer([1]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(search.found).toBeUndefined();
  await next().answer([2]);
  await next().answer([]);
  expect([search.found?.text, search.isSearching, shown()]).toEqual(["comet", false, [2]]);

  // Former results stay while the text is too short or the search runs, but not without a text.
  search.search("co");
  search.search("comb");
  await vi.advanceTimersByTimeAsync(1000);
  expect(shown()).toEqual([2]);
  search.search("");
  await next().answer([3]);
  expect([search.found, search.isSearching, requests.length]).toEqual([undefined, false, 0]);
});

test("both halves make one list, page by page and each game once", async () => {
  search.search("game");
  await vi.advanceTimersByTimeAsync(1000);
  await next().answer(range(1, 24), 30);
  expect(requests.map(({ page }) => page)).toEqual(["live 1"]);
  // The totals add up to 55, but only the 24 slots show: the live games wait until the slots are
  // complete.
  await next().answer(range(30, 24), 25);
  expect([shown(), search.found?.games.total]).toEqual([range(1, 24), 55]);

  search.found?.games.loadMore();
  await next().fail();
  search.found?.games.loadMore();
  const again = next();
  expect(again.page).toBe("slots 2");
  // Game 30 is in both halves. The 24 and 6 slots with the 23 other live games make 53.
  await again.answer(range(25, 6), 30);
  expect(shown()).toEqual(range(1, 53));

  search.found?.games.loadMore();
  const last = next();
  expect(last.page).toBe("live 2");
  await last.answer([54], 25);
  expect([shown(), search.found?.games.isComplete]).toEqual([range(1, 54), true]);
});

test("shows a failure, and can retry", async () => {
  search.search("comet");
  await vi.advanceTimersByTimeAsync(1000);
  await next().answer([1]);
  await next().fail();
  expect([search.found?.games.status, search.isSearching]).toEqual(["error", false]);
  // Only the failed half is asked again, and game 1 from the slots is kept.
  search.found?.games.loadMore();
  const again = next();
  expect(again.page).toBe("live 1");
  await again.answer([2]);
  expect(shown()).toEqual([1, 2]);
});

test("among providers it looks only there", async () => {
  // Must come before the search, which reads the place as soon as it's called.
  search.lookIn({ lobbies: ["live"], providers: ["brass", "quill"] });
  search.search("Dice");
  // Among providers the pause is 666 ms instead of 1000.
  await vi.advanceTimersByTimeAsync(666);
  const { page, query, answer } = next();
  expect([page, query]).toEqual([
    "live 1",
    { use_modern_src: 0, provider: "brass,quill", name: "dice" },
  ]);
  await answer([8001]);
  expect([shown(), requests.length]).toEqual([[8001], 0]);
});
