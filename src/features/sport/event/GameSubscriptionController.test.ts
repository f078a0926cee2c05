/*
 * Runs a game page's controller against a fake backend and a fake phone, and checks its status,
 * its market rows and what it stores. Before each test, open() starts a page, whose request
 * answer() then fulfils as subscription "5"; push() sends partial updates to it, and listed()
 * turns the resulting rows into short texts. The page and rid variables belong to the page opened
 * last. The phone lasts for a whole test, so a reopened page finds the choices stored by the one
 * before.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { GameSubscriptionController } from "./GameSubscriptionController";
import { PinnedMarketsState } from "./PinnedMarketsState";
import { emptyRaceInfo } from "./RaceInfoModel";

/** Data or a push for the game; null when it has ended. */
const inSport = (game: JsonObject | null, sportId = 1): JsonObject => ({
  sport: {
    [sportId]: {
      id: sportId,
      region: { 2: { id: 2, competition: { 3: { id: 3, game: { 7: game } } } } },
    },
  },
});

/** A market with a group for itself. Market 1 has the outcomes 10, 11 …, at these prices. */
function market(id: number, name: string, ...prices: number[]): JsonObject {
  const event = Object.fromEntries(
    prices.map((price, index) => {
      // Market 2 with two prices gets the outcomes 20 and 21. Dividing by 10 leads back to the
      // market, so more than ten prices would run into the next one's ids.
      const eventId = id * 10 + index;
      return [eventId, { id: eventId, name: `W${index + 1}`, order: index, price }];
    }),
  );
  const group = { group_id: id, group_name: `Group ${id}`, group_order: id };
  return { id, name, market_type: name, order: id, ...group, event };
}

const game = (...markets: JsonObject[]): JsonObject => ({
  id: 7,
  team1_name: "Kites",
  team2_name: "Ironworks",
  market: Object.fromEntries(markets.map((one) => [one.id, one])),
});

let backend: FakeBackend;
let phone: FakePhone;
let page: GameSubscriptionController;
/** The id of the page's request. */
let rid: string;
const fetchRaceInfo = vi.fn(async () => emptyRaceInfo);

/**
 * Each page gets a new PinnedMarketsState, so pins can reach it only through the phone's
 * preferences, as after a restart.
 */
function open() {
  const pinned = new PinnedMarketsState(phone.preferences);
  page = new GameSubscriptionController(backend, phone.preferences, pinned, fetchRaceInfo);
  page.start(7);
  rid = backend.sent.at(-1)?.rid ?? "";
}

beforeEach(() => {
  backend = new FakeBackend();
  phone = new FakePhone();
  open();
});

afterEach(() => {
  page.dispose();
  fetchRaceInfo.mockClear();
});

const answer = (data: JsonObject) => backend.answer(rid, { subid: "5", data });
const push = (news: JsonObject | null) => backend.push("5", inSport(news));
const pushPrice = (eventId: number, price: number) =>
  push({ market: { [Math.floor(eventId / 10)]: { event: { [eventId]: { price } } } } });

/** The rows as shown: "Winner", then the ids of its outcomes side by side. */
const listed = () =>
  page.markets.rows.flatMap((row) => {
    if (row.kind === "section") return [];
    if (row.kind === "outcomes") return row.cells.map((cell) => cell?.eventId ?? "-").join(" ");
    return row.market.name + (row.market.isSuspended ? " suspended" : "");
  });

test("a game that is over is told from one that failed to load", () => {
  // The steps build on each other. A push of null removes the game from the tree, while an empty
  // sport ends it through hasEnded. Each push works that out anew, so the text_info brings the
  // page back to "loaded".
  const steps: (readonly [() => void, string])[] = [
    [() => backend.refuse(rid), "error"],
    [() => page.retry(), "loading"],
    [() => vi.advanceTimersByTime(15_000), "error"],
    [() => backend.reconnect(), "loading"],
    [() => answer({}), "gameNotFound"],
    [() => push(game()), "loaded"],
    [() => push(null), "gameNotFound"],
    [() => push(game()), "loaded"],
    [() => backend.push("5", { sport: { 1: {} } }), "gameNotFound"],
    [() => push({ text_info: "It goes on" }), "loaded"],
    [() => backend.push("5", { sport: null }), "gameNotFound"],
  ];
  for (const [step, status] of steps) {
    step();
    expect(page.status, `${step}`).toBe(status);
  }
});

test("closing a second page of the same game doesn't end the subscription of the first", () => {
  answer(inSport(game(market(1, "Winner", 1.5))));
  const first = page;
  open();
  backend.answer(rid, { subid: "6", data: inSport(game(market(1, "Winner", 1.5))) });
  page.dispose();
  pushPrice(10, 1.6);
  expect(first.markets.findEvent(10)?.price).toBe(1.6);
  // Both pages ask without a subid. The third command comes from closing the second page and names
  // only its own subscription.
  expect(backend.sent.map(({ params }) => params?.subid)).toEqual([undefined, undefined, "6"]);
  first.dispose();
});

test("a price change keeps all rows; a price that disappears changes those of its own market", () => {
  answer(inSport(game(market(1, "Winner", 1.5, 2.5), market(2, "Total", 1.8, 2))));
  const before = page.markets.rows;
  pushPrice(10, 1.6);
  expect(page.markets.findEvent(10)).toMatchObject({ price: 1.6, status: 1 });
  expect(page.markets.rows).toBe(before);
  pushPrice(10, 0);
  // At price 0 the outcome is no longer offered, which counts as more than a price change. The
  // rows are the section, then header and outcomes of Winner, then those of Total: only Winner's
  // two are new objects.
  expect(page.markets.rows.map((row, index) => row === before[index])).toEqual([
    true,
    false,
    false,
    true,
    true,
  ]);
});

test("outcomes without a price keep their place, lines without any are gone", () => {
  // Has the market type and name of market 4, so both are lines of one market. This one has no
  // price at all and is left out.
  const lines = { ...market(3, "Total", 0, 0), market_type: "Lines", name: "Lines" };
  answer(
    inSport(
      game(
        market(1, "Team 1 wins", 1.5, 0, 2),
        market(2, "Paused", 0, 0),
        lines,
        { ...market(4, "Lines", 1.7, 0), market_type: "Lines" },
        market(5, "Nothing"),
        { ...market(6, "Long names", 2, 2, 2), group_id: 498 },
      ),
    ),
  );
  // Outcome 11 has no price but stays between 10 and 12. Paused has no prices either, yet keeps
  // its outcomes, unlike a line that has others beside it.
  expect(listed()).toEqual([
    "Kites wins",
    "10 11 12",
    "Paused suspended",
    "20 21",
    "Lines",
    "40 41",
    "Nothing suspended",
    "Long names",
    "60 61",
    "62",
  ]);
  expect(page.markets.isSuspended).toBe(false);
  push({ is_blocked: 1 });
  expect([page.isLocked, page.markets.isSuspended]).toEqual([true, true]);
});

/**
 * Look the header up again before each toggle: toggleMarket inverts the isExpanded of the header
 * it gets, so an old one would repeat the former choice.
 */
function header(name: string) {
  const row = page.markets.rows.find((row) => row.kind === "header" && row.market.name === name);
  if (row?.kind !== "header") throw new Error(`No market "${name}"`);
  return row.market;
}

test("pinned and collapsed markets stay so on the next page and after a restart", () => {
  const markets = [market(1, "Winner", 2), market(2, "Total", 3)];
  answer(inSport(game(...markets)));
  page.markets.toggleMarketPin(header("Total"));
  page.markets.toggleMarket(header("Winner"));
  expect(listed()).toEqual(["Total", "20", "Winner"]);
  page.dispose();

  open();
  answer(inSport(game(...markets)));
  expect(listed()).toEqual(["Total", "20", "Winner"]);
  // Collapsing everything also forgets the single choice for Winner, so the next toggle expands
  // both markets.
  page.markets.toggleMarketsSection();
  expect(listed()).toEqual(["Total", "Winner"]);
  page.markets.toggleMarketsSection();
  page.markets.toggleMarketPin(header("Total"));
  expect(listed()).toEqual(["Winner", "10", "Total", "20"]);
  expect(phone.preferences.read("PINNED_MARKETS", "")).toBe('{"1":[]}');
  page.dispose();

  open();
  answer(inSport(game(...markets), 2));
  page.markets.toggleMarketPin(header("Total"));
  expect(phone.preferences.read("PINNED_MARKETS", "")).toBe('{"1":[],"2":["Total"]}');
});

test("a collapsed market stays so when a goal removes its first line", () => {
  const total = (id: number) => ({ ...market(id, "Team 1 Total", 2), market_type: "Total" });
  const lines = [total(1), total(2), total(3)];
  answer(inSport(game(...lines)));
  page.markets.toggleMarket(header("Kites Total"));
  push({ market: { 1: null } });
  expect(listed()).toEqual(["Kites Total"]);
  page.markets.toggleMarket(header("Kites Total"));
  push({ market: { 1: total(1) } });
  expect(listed()).toEqual(["Kites Total", "10", "20", "30"]);
  page.dispose();

  // The phone has stored "collapsed" for line 1, and "expanded" for line 2.
  open();
  answer(inSport(game(...lines)));
  push({ market: { 1: null } });
  expect(listed()).toEqual(["Kites Total"]);
  page.markets.toggleMarketsSection();
  page.markets.toggleMarketsSection();
  expect(listed()).toEqual(["Kites Total", "20", "30"]);
  page.markets.toggleMarket(header("Kites Total"));
  page.dispose();

  // Now it has stored "collapsed" for line 2 only, which isn't the first when the page opens.
  open();
  answer(inSport(game(...lines)));
  push({ market: { 1: null } });
  expect(listed()).toEqual(["Kites Total", "20", "30"]);
});

test.each(["", "no JSON", "null", "[1]", '{"1":"Total","x":["a"]}'])(
  "broken preferences are none: %s",
  (text) => {
    page.dispose();
    phone.preferences.save("PINNED_MARKETS", text);
    phone.preferences.save("game_view_visibility_individualMarkets", text);
    open();
    answer(inSport(game(market(1, "Total", 2))));
    expect(listed()).toEqual(["Total", "10"]);
  },
);

test("the search finds the names that the player reads, whatever their case", () => {
  answer(
    inSport(game(market(1, "Team 1 Total", 2), market(2, "Total", 2), market(3, "Winner", 2))),
  );
  // The tab for all markets has index 0, so 3 is Winner's. A search ignores the tab; the blank
  // text at the end is trimmed to none and brings it back.
  page.markets.selectGroup(3);
  const found = ["kites t", "TOTAL ", "nothing", " "].map((text) => {
    page.markets.setMarketSearchText(text);
    return listed().filter((row) => Number.isNaN(Number(row)));
  });
  expect(found).toEqual([["Kites Total"], ["Kites Total", "Total"], [], ["Winner"]]);
});

test("the player stays on a tab while others come and go", () => {
  const [one, two, three] = [market(1, "A", 2), market(2, "B", 2), market(3, "C", 2)];
  answer(inSport(game(one, two, three)));
  page.markets.selectGroup(2);
  // After a goal, all markets may disappear for a moment.
  push({ market: null });
  expect([page.markets.groups, listed()]).toEqual([[], []]);
  push({ market: { 1: one, 2: two, 3: three } });
  push({ market: { 1: null } });
  // B moves from index 2 to 1 as A leaves. When B itself goes, index 1 is kept and now holds C.
  expect([page.markets.selectedIndex, listed()]).toEqual([1, ["B", "20"]]);
  push({ market: { 2: null } });
  expect([page.markets.selectedIndex, listed()]).toEqual([1, ["C", "30"]]);
});

test.each([
  [31, 1],
  [184, 1],
  [153, 0],
  [1, 0],
])("sport %i: %i requests to the racing feed", (sportId, times) => {
  // The racing feed is asked while the answer is being handled, so the calls can be counted right
  // away.
  answer(inSport(game(), sportId));
  expect(fetchRaceInfo).toHaveBeenCalledTimes(times);
});
