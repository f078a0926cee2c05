/*
 * Drives a JackpotController without a network: a test emits the feed's answers by hand, then
 * compares what the controller publishes with what it should show, and `sent` with the commands it
 * should send. The setup already starts the controller, so its first four requests are in `sent`
 * and its 10-second timers are running when a test begins. Time moves only when a test advances
 * it, while answers take effect at once, within the call that emits them.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { AnswerStream } from "@/core/backend/AnswerStream";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { JackpotController } from "./JackpotController";
import type { Jackpots } from "./JackpotGroup";

let answers: AnswerStream<Json>;
let sent: JsonObject[];
let connection: "open" | "paused";
let backend: FakeBackend;
let player: FakePlayer;
let jackpots: JackpotController;

beforeEach(() => {
  const url = { android: "ws://feed", ios: "ws://feed" };
  setSiteConfigJson({ jackpot: { enabled: true, url } });
  answers = new AnswerStream<Json>();
  sent = [];
  backend = new FakeBackend();
  player = new FakePlayer();
  connection = "open";
  const feed = {
    answers,
    send: (command: JsonObject) => void sent.push(command),
    setPaused(isPaused: boolean) {
      connection = isPaused ? "paused" : "open";
      // The controller clears its own paused flag before it calls this, so the `ask` that this
      // answer triggers sends the requests instead of resuming the feed once more.
      if (!isPaused) answer("RECONNECT", null, 0);
    },
  };
  jackpots = new JackpotController(feed, backend, player);
  jackpots.start();
});
afterEach(() => jackpots.dispose());

const answer = (RequestId: string, Data: Json, Status = 200) =>
  answers.emit({ RequestId, Status, Data });
const holding = (...amounts: readonly Json[]) => ({
  PoolGroup: { PoolList: amounts.map((CollectedAmount) => ({ CollectedAmount })) },
});
const grow = (Id: number, ...amounts: readonly Json[]) =>
  answer("SUBSCRIBE_JECKPOT", { Id, ...holding(...amounts) });
const amountsOf = (all: Jackpots | undefined) =>
  [...(all ?? [])].map(([id, jackpot]) => [id, jackpot?.amount.toNumber()]);
const shown = () => amountsOf(jackpots.mergedPools);
const takeSent = () => sent.splice(0).map(({ Command, Data }) => [Command, Data as JsonObject]);

test("the charity's jackpots keep their amounts over a reconnect", () => {
  expect(jackpots.weCareJackpots).toBeUndefined();
  sent = [];
  answer("GET_JECKPOTS_WE_CARE", [7, 3]);
  expect(takeSent()).toMatchObject([
    ["subscribe", { JackPotId: 7 }],
    ["subscribe", { JackPotId: 3 }],
  ]);
  // The text "abc" isn't an amount and counts as 0, so the pools add up to 10.5 + 0 + 2 = 12.5.
  grow(7, "10.5", "abc", 2);
  grow(8, 1);
  const known = [
    ["7", 12.5],
    ["3", undefined],
  ];
  expect(amountsOf(jackpots.weCareJackpots)).toEqual(known);
  answer("RECONNECT", null, 0);
  // A failed list can't tell which jackpots are gone, so both stay.
  answer("GET_JECKPOTS_WE_CARE", null, 0);
  expect(amountsOf(jackpots.weCareJackpots)).toEqual(known);
  answer("RECONNECT", null, 0);
  // The one expected list is complete and lacks 3, which removes it; 7 comes without an amount and
  // keeps its former one.
  answer("GET_JECKPOTS_WE_CARE", [7]);
  expect(amountsOf(jackpots.weCareJackpots)).toEqual([["7", 12.5]]);
});

test("an unreachable feed is an error, not an empty list", () => {
  for (const name of ["WE_CARE", "MAIN", "MAIN"]) answer(`GET_JECKPOTS_${name}`, null, 0);
  // The status of 0 outweighs the empty list in `Data`: the list counts as missing.
  answer("GET_EXTERNAL_JECKPOTS", [], 0);
  expect([jackpots.weCareJackpots?.size, jackpots.status]).toEqual([0, "error"]);
});

test("times out if the feed is silent, or sends no amount for a jackpot", () => {
  vi.advanceTimersByTime(10_000);
  // This reload runs in the background, so the status stays "error"; it takes `loadJackpots` to
  // show "loading" again.
  answer("RECONNECT", null, 0);
  expect([jackpots.weCareJackpots?.size, jackpots.status]).toEqual([0, "error"]);
  jackpots.loadJackpots();
  expect(jackpots.status).toBe("loading");
  answer("GET_EXTERNAL_JECKPOTS", []);
  for (const ids of [[7], []]) answer("GET_JECKPOTS_MAIN", ids);
  // The lists have all come, but 7 has no amount: the timeout ends the wait as "loaded", and `ids`
  // leaves 7 out.
  vi.advanceTimersByTime(10_000);
  expect([jackpots.status, jackpots.ids]).toEqual(["loaded", []]);
});

test("merges the partner's two lists, and drops jackpots that are in neither", () => {
  answer("GET_EXTERNAL_JECKPOTS", []);
  answer("GET_JECKPOTS_MAIN", [7]);
  answer("GET_JECKPOTS_MAIN", [9]);
  grow(7, 5);
  expect(jackpots.status).toBe("loading");
  grow(9, 0);
  expect([jackpots.status, jackpots.ids, jackpots.runningIds]).toEqual([
    "loaded",
    ["7", "9"],
    ["7"],
  ]);
  answer("RECONNECT", null, 0);
  // One of the two expected lists is still to come and may hold 7 and 9, so neither is removed
  // yet.
  answer("GET_JECKPOTS_MAIN", []);
  expect(shown()).toEqual([
    ["7", 5],
    ["9", 0],
  ]);
  answer("GET_JECKPOTS_MAIN", [9]);
  expect(shown()).toEqual([["9", 0]]);
});

test("updates find a maker's jackpot by either id, as number or text", () => {
  sent = [];
  answer("GET_EXTERNAL_JECKPOTS", [
    { JackPotId: 12, UuuId: "brass", ProviderName: "Brass", ...holding(5, 100) },
    { JackPotId: "15", ProviderName: "Quill", ...holding() },
    { ProviderName: "Nameless" },
  ]);
  expect(takeSent()).toMatchObject([["subscribetoexternaljackpot", { JackPotId: ["12", "15"] }]]);
  // The numbers are the expected amounts of 12 and 15 after each update, whose own amount is its
  // position, counted from 1. The fourth names 15 and so sets it to 4. An empty `UuuId` must match
  // nothing, although 15 came without one.
  const news: readonly [JsonObject, first: number, second: number][] = [
    [{ JackPotId: "12" }, 1, 0],
    [{ UuuId: "brass" }, 2, 0],
    [{ UuuId: "12" }, 3, 0],
    [{ JackPotId: 15 }, 3, 4],
    [{ UuuId: "" }, 3, 4],
    [{ UuuId: "other" }, 3, 4],
  ];
  for (const [index, [name, first, second]] of news.entries()) {
    answer("SUBSCRIBE_EXTERNAL_JECKPOT", { ...name, ...holding(index + 1) });
    // An update without a watcher is held back. The first watcher publishes it, and leaves at once
    // so that the next round starts with none.
    jackpots.watch()();
    expect(shown()).toEqual([
      ["12", first],
      ["15", second],
    ]);
  }
  expect(jackpots.mergedPools.get("12")?.name).toBe("Brass");
});

test("throttles a hundred updates a second to one, and parses only the last", () => {
  answer("GET_JECKPOTS_MAIN", [7]);
  grow(7, 1);
  const dispose = jackpots.watch();
  const onChange = vi.fn();
  const stop = jackpots.addListener(onChange);
  const { ids } = jackpots;
  const read = new Set<number>();
  // The updates 2 to 101 come 10 ms apart, so the pause of 1000 ms that the first one starts ends
  // 10 ms after the last: one notification, with 101.
  for (let amount = 2; amount <= 101; amount++) {
    const news = { Id: 7, ...holding(amount) };
    answer("SUBSCRIBE_JECKPOT", {
      ...news,
      // Runs only when an update is parsed, so `read` collects the amounts of those that were.
      get PoolGroup() {
        read.add(amount);
        return news.PoolGroup;
      },
    });
    vi.advanceTimersByTime(10);
  }
  expect([onChange.mock.calls.length, shown(), [...read]]).toEqual([1, [["7", 101]], [101]]);
  expect(jackpots.ids).toBe(ids);
  stop();
  dispose();
});

test("disconnects while no jackpot is visible, and keeps the last amounts", () => {
  answer("GET_EXTERNAL_JECKPOTS", []);
  for (const ids of [[7], []]) answer("GET_JECKPOTS_MAIN", ids);
  grow(7, 1);
  // Still connected: a page with jackpots may open at any moment.
  expect([shown(), connection]).toEqual([[["7", 1]], "open"]);
  const dispose = jackpots.watch();
  vi.advanceTimersByTime(60_000);
  expect(connection).toBe("open");
  dispose();
  grow(7, 2);
  vi.advanceTimersByTime(5000);
  expect([shown(), connection]).toEqual([[["7", 1]], "open"]);
  vi.advanceTimersByTime(5000);
  expect(connection).toBe("paused");

  sent = [];
  const leaveAgain = jackpots.watch();
  // Resuming sends the four requests once, through the reconnect, and the publishing that follows
  // shows the 2 that was held back.
  expect([connection, takeSent().length, shown()]).toEqual(["open", 4, [["7", 2]]]);
  leaveAgain();
  vi.advanceTimersByTime(10_000);
  // Another player logs in, and jackpots must then show in their currency.
  backend.answer("GET_CHILDREN_BALANCES", { details: [] });
  expect([connection, takeSent().length]).toEqual(["open", 4]);
});

test("reloads in the player's currency after a login, and in the site's after a logout", () => {
  sent = [];
  backend.answer("GET_CHILDREN_BALANCES", { details: [] });
  expect(takeSent().map(([command]) => command)).toEqual([
    "getjackpots",
    "getjackpots",
    "getjackpots",
    "externaljackpotlist",
  ]);
  // Must come before `forget`: on a logout, the controller asks again only if the currency differs
  // from that of its last request.
  setCurrentCurrency("EUR");
  player.forget();
  expect(takeSent()[0]).toMatchObject(["getjackpots", { Currency: "EUR" }]);
});

test("reloads with the currency of the first session, which may come after the first request", () => {
  sent = [];
  backend.reconnect();
  expect(takeSent()).toEqual([]);
  setCurrentCurrency("EUR");
  backend.reconnect();
  expect(takeSent()[0]).toMatchObject(["getjackpots", { Currency: "EUR" }]);
});
