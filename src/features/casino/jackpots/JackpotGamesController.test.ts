/*
 * Runs a JackpotGamesController and a real CasinoCatalog on a fake client, which serves the pages
 * in `catalog` and logs each request in `asked` as the encoded key and the page number. An answer
 * takes 10 ms, so requests can overlap or be cancelled on the way. The helper `search` waits 300
 * ms, which covers the typing pause of 200 ms and several rounds of requests.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { CmsClient } from "@/core/content/CmsClient";
import { HttpError } from "@/core/http/HttpError";
import { CasinoCatalog } from "../catalog/CasinoCatalog";
import { JackpotGamesController } from "./JackpotGamesController";

/** The catalogue's pages of games, by jackpot. A request for anything else fails. */
let catalog: Record<string, readonly (readonly string[])[]>;
let asked: string[];
let games: JackpotGamesController;

beforeEach(() => {
  asked = [];
  catalog = {};
  const fetchCmsJson = async (url: string, _query: object, signal: AbortSignal) => {
    const [, key = "", page = ""] = /jackpots\/(.+)\/games\/pages\/(\d+)$/.exec(url) ?? [];
    asked.push(`${key} ${page}`);
    await new Promise((resolve) => setTimeout(resolve, 10));
    // A request that was cancelled during the wait must reject, not deliver its page late.
    signal.throwIfAborted();
    const pages = catalog[key];
    const names = pages?.[Number(page) - 1];
    if (!names) throw new HttpError("offline");
    const data = names.map((name) => ({ id: name, name }));
    return { data, total: pages.length * 24, currentPage: Number(page), lastPage: pages.length };
  };
  const client = { fetchCmsJson } as unknown as CmsClient;
  games = new JackpotGamesController(new CasinoCatalog(client));
});
afterEach(() => games.dispose());

const shown = () => games.shown.games.map(({ name }) => name);
async function search(text: string) {
  games.search(text);
  await vi.advanceTimersByTimeAsync(300);
}

test("the search loads all pages, four in parallel and each once", async () => {
  catalog = { "a%2Fb": [["Comet"], ["Row"], ["Big COMET"], ["Tide"], ["Figs"], ["Comets"], []] };
  games.selectJackpot("a/b");
  games.shown.start();
  await vi.advanceTimersByTimeAsync(10);
  expect(shown()).toEqual(["Comet"]);

  // Two letters are below the minimum of three, so no search starts and page 1 remains the only
  // request.
  await search("co");
  expect(asked).toHaveLength(1);
  games.search(" come");
  // The search starts after 200 ms: page 1 comes from the cache, and pages 2 to 5 are requested
  // together. None has answered at 205 ms, so page 6 has to wait.
  await vi.advanceTimersByTimeAsync(205);
  expect(asked).toEqual(["a%2Fb 1", "a%2Fb 2", "a%2Fb 3", "a%2Fb 4", "a%2Fb 5"]);
  await vi.advanceTimersByTimeAsync(50);
  expect([shown(), games.isSearching]).toEqual([["Comet", "Big COMET", "Comets"], true]);

  await search("tide");
  expect([shown(), asked.length]).toEqual([["Tide"], 7]);
  await search("");
  expect([shown(), games.isSearching]).toEqual([["Comet"], false]);
});

test("a failed page is an error, and only that page is retried", async () => {
  catalog = { a: [["Comet"], ["Row"]] };
  games.selectJackpot("a");
  const { a = [] } = catalog;
  // The list still has two entries, so page 1 announces a second page, which then fails.
  catalog = { a: [["Comet"], undefined as never] };
  await search("row");
  expect(games.shown.status).toBe("error");
  catalog = { a };
  // Page 1 is cached, but the failed page 2 isn't, so only "a 2" is requested again.
  games.shown.loadMore();
  await vi.advanceTimersByTimeAsync(50);
  expect([shown(), asked]).toEqual([["Row"], ["a 1", "a 2", "a 2"]]);
});

test("another jackpot cancels the requests for the former one", async () => {
  catalog = { a: [["Comet"]], b: [["Row"]] };
  games.selectJackpot("a");
  games.shown.start();
  games.search("comet");
  // The typing pause isn't over yet, so the search for "comet" never starts.
  games.selectJackpot("b");
  games.shown.start();
  await vi.advanceTimersByTimeAsync(500);
  expect([shown(), games.searchQuery, games.isSearching]).toEqual([["Row"], "", false]);
  // A jackpot without a key has no games, and must send no request.
  games.selectJackpot("");
  games.shown.start();
  await vi.advanceTimersByTimeAsync(50);
  expect([shown(), games.shown.status, asked]).toEqual([[], "loaded", ["a 1", "b 1"]]);
});
