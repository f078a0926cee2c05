/*
 * Runs a real slots lobby and catalogue against a fake CMS whose answers each test releases by
 * hand, so that the order of loading can be checked step by step. `openLobby` keeps the requests
 * that are still open: `asked` lists them from oldest to newest, and `settle` ends one and waits
 * for what follows from it. The tests cover the limit of parallel loads, the priority of visible
 * categories, a renewed audience and the selected tab, which lives in the shared
 * `navigationValues`.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import type { CmsClient } from "@/core/content/CmsClient";
import type { HttpQuery } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { navigationValues } from "@/core/navigation/navigationValues";
import { connectOutsideServices, outsideServices } from "@/core/platform/outsideServices";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { CasinoCatalog } from "../catalog/CasinoCatalog";
import { SlotsLobbyController } from "./SlotsLobbyController";

class Audience extends ChangeNotifier {
  revision = 0;
  renew() {
    // Has to come before the notification: the lobby's listener compares revisions at once, and a
    // loaded lobby would see no change.
    this.revision++;
    this.notify();
  }
}

interface GamesRequest {
  /** "categories", or the id of the category whose games are requested. */
  readonly about: string;
  answer(value: unknown): void;
  fail(): void;
}

/**
 * The second number is a count, not an end: `ids(3, 2)` gives 3 and 4.
 */
const ids = (from: number, count: number) => Array.from({ length: count }, (_, n) => from + n);
const categories = (...all: number[]) => all.map((id) => ({ id, title: `Category ${id}` }));
const page = (...games: number[]) => ({
  data: games.map((id) => ({ id, name: `Game ${id}` })),
  total: 100,
  currentPage: 1,
  lastPage: 5,
});

/**
 * Opens a lobby. `asked` lists its open requests to the catalogue. `settle` answers one of them, or lets
 * it fail if called without a value.
 */
function openLobby() {
  // With both added tabs enabled, the first category has index 2. `slice(2)` and `selectTab(4)`
  // below rely on that.
  setSiteConfigJson({ casino: { tabs: { lobby: { enabled: true }, all: { enabled: true } } } });
  const open: GamesRequest[] = [];
  const fetchCmsJson = (url: string, { category }: HttpQuery) =>
    new Promise((resolve, reject) => {
      const settle = (end: () => void) => {
        // The request leaves the list before its promise ends, so code that reacts to the answer
        // finds only open requests.
        open.splice(open.indexOf(request), 1);
        end();
      };
      const request: GamesRequest = {
        about: url.endsWith("/categories") ? "categories" : String(category ?? "all"),
        answer: (value) => settle(() => resolve(value)),
        fail: () => settle(() => reject(new HttpError("offline"))),
      };
      open.push(request);
    });
  const audience = new Audience();
  const catalog = new CasinoCatalog({ fetchCmsJson } as unknown as CmsClient);
  const lobby = new SlotsLobbyController(catalog, audience);
  // This only attaches listeners. Requests start with `watch`, so a test can prepare the
  // navigation values first.
  lobby.start();
  onTestFinished(() => lobby.dispose());
  const asked = () => open.map(({ about }) => about);
  const settle = async (about: string, value?: unknown) => {
    const request = open.find((request) => request.about === about);
    if (!request) throw new Error(`Nobody asked for "${about}", only for ${asked()}.`);
    if (value === undefined) request.fail();
    else request.answer(value);
    // Advancing by 0 ms lets pending promises run. Afterwards the lobby has taken the answer, and
    // the queue has given the free place to the next list.
    await vi.advanceTimersByTimeAsync(0);
  };
  const gamesOf = (id: number) =>
    lobby.pagesOf({ id: String(id), title: "" }).games.map((game) => Number(game.id));
  return { lobby, audience, asked, settle, gamesOf };
}

test.each([5, 50])("first games after two answers with %i categories", async (count) => {
  const { lobby, asked, settle, gamesOf } = openLobby();
  expect(asked()).toEqual([]);
  lobby.watch();
  expect(asked()).toEqual(["categories"]);
  await settle("categories", categories(...ids(1, count)));
  expect(asked()).toEqual(["1", "2", "3", "4"]);
  await settle("1", page(1001));
  expect(gamesOf(1)).toEqual([1001]);

  // The player has scrolled to category 5. The games of category 2 fail to load, which must not block
  // the other categories.
  lobby.see(["5"]);
  await settle("2");
  // Category 5 took the place of category 1, so the failure of 2 frees a place for 6, if there is
  // one.
  const rest = count === 5 ? ["3", "4", "5"] : ["3", "4", "5", "6"];
  expect(asked()).toEqual(rest);
  // Ends the oldest request until none is open, so a queue that stalls early leaves categories
  // without games.
  for (let next = asked()[0]; next; next = asked()[0]) {
    expect(asked().length).toBeLessThanOrEqual(4);
    await settle(next, page(1000 + Number(next)));
  }
  // Had the queue asked again for the failed list, the loop would have answered it, and category 2
  // would have games too.
  expect(ids(1, count).filter((id) => gamesOf(id).length === 0)).toEqual([2]);
});

test("loads visible categories first, and nothing while the lobby is hidden", async () => {
  const { lobby, asked, settle } = openLobby();
  const dispose = lobby.watch();
  await settle("categories", categories(...ids(1, 50)));
  lobby.see(["30", "31"]);
  await settle("1", page(1));
  await settle("2", page(1));
  await settle("3", page(1));
  // The places of 1 and 2 went to the visible 30 and 31. With no visible list left to load, the
  // third went to 5, the first new one in order.
  expect(asked()).toEqual(["4", "30", "31", "5"]);
  dispose();
  await settle("4", page(1));
  // Without watchers the queue finds no next list, so the place of 4 stays free. Requests already
  // under way aren't cancelled.
  expect(asked()).toEqual(["30", "31", "5"]);
});

test("refreshes after a reconnect, and keeps what is there until then", async () => {
  const { lobby, audience, asked, settle, gamesOf } = openLobby();
  lobby.watch();
  await settle("categories", categories(1, 2));
  lobby.see(["1"]);
  await settle("1", page(1, 2));
  await settle("2", page(3));
  const { categories: before } = lobby;

  audience.renew();
  await settle("categories");
  expect([lobby.status, lobby.categories]).toEqual(["error", before]);
  // Stale lists that aren't visible wait until the player sees them.
  expect(asked()).toEqual(["1"]);
  await settle("1", page(9, 1));
  expect(gamesOf(1)).toEqual([9, 1]);

  lobby.load();
  await settle("categories", categories(2, 1));
  expect(lobby.categories.slice(2).map(({ id }) => id)).toEqual(["2", "1"]);
  expect(gamesOf(2)).toEqual([3]);
});

test("the tab follows its category, and moves beside one that vanishes", async () => {
  const logEvent = vi.fn();
  const services = outsideServices();
  connectOutsideServices({ analytics: { ...services.analytics, logEvent } });
  const { lobby, audience, asked, settle } = openLobby();
  // A link selected the tab before the categories had loaded.
  navigationValues.setValue("casinoSlotsTabBarIndex", { id: 42 });
  lobby.watch();
  await settle("categories", categories(7, 42, 99));
  // The link's id is a number and the category's is text, so the lobby has to compare them as
  // text.
  expect(lobby.selected.id).toBe("42");
  expect(asked()).toEqual(["42"]);

  lobby.selectTab(4);
  lobby.selectTab(4);
  expect(lobby.selected.id).toBe("99");
  expect(logEvent.mock.calls).toEqual([
    ["casino_category_click", { casino_category: "99", user_id: "" }],
  ]);

  audience.renew();
  await settle("categories", categories(99, 7, 42));
  // The new answer moved category 99 from index 4 to 2, and the stored index has to follow.
  // Otherwise a later fallback to the index would start from the wrong place.
  expect(navigationValues.read("casinoSlotsTabBarIndex")).toEqual({ index: 2, id: "99" });
  lobby.selectTab(4);
  audience.renew();
  await settle("categories", categories(7));
  // Category 42 was at index 4 and is gone. The last index is now 2, so the index is limited to 2,
  // which is category 7.
  expect(lobby.selected.id).toBe("7");
  // The second event is the player's move from 99 to 42. The forced move to 7 isn't logged, since
  // the former tab is no longer in the list.
  expect(logEvent).toHaveBeenCalledTimes(2);
});
