/*
 * Tests the list of placed bets against a fake backend and a fake player. A test usually triggers
 * a load or a push, answers the waiting request by hand, and then checks the list or the commands
 * that were sent. Since answers come when the test gives them, it can also look at the state in
 * between and deliver them late. The log of sent commands is emptied whenever it is read, so the
 * order of those reads matters.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { openMyBets } from "~tests/openMyBets";
import { placedBet, placedEvent } from "~tests/placedBet";
import { type DudHistoryFilter, defaultDudHistoryFilter } from "./filter/DudHistoryFilter";
import type { MyBetsController } from "./MyBetsController";

/**
 * In seconds, like the times in the requests. The expected date ranges are counted from this
 * moment.
 */
const now = Date.parse("2026-03-14T18:00:00Z") / 1000;
const day = 86_400;

let backend: FakeBackend;
let player: FakePlayer;
let myBets: MyBetsController;

beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
  myBets = openMyBets(backend, player);
});

afterEach(() => myBets.dispose());

/**
 * Answers a waiting history request with these bets. It sends nothing, so a reload must come
 * first.
 */
const tell = (...bets: JsonObject[]) => backend.answer("GET_DUD_HISTORY", { details: { bets } });

const load = (...bets: JsonObject[]) => {
  myBets.reload();
  tell(...bets);
};

const commands = () => backend.takeSent().map(({ command }) => command);

/**
 * Applies a filter and returns the first request that results. The log is emptied just before, so
 * earlier loads can't be mistaken for it.
 */
const withFilter = (changes: Partial<DudHistoryFilter>) => {
  setSiteConfigJson({ features: { search_another_user_dud: { enabled: true } } });
  backend.takeSent();
  myBets.applyFilter({ ...defaultDudHistoryFilter, ...changes });
  return backend.takeSent()[0];
};

const gifts = { label: "", gifts: "received" } as const;
const dates = { start: "2026-03-01", end: "2026-03-02" };

test.each<[what: string, filter: Partial<DudHistoryFilter>, command: string, params: JsonObject]>([
  [
    "usually the last 30 days",
    {},
    "dud_history",
    { from_date: now - 30 * day, to_date: now + day },
  ],
  [
    "or others",
    { period: { label: "", seconds: day }, result: { label: "", outcome: 3 } },
    "dud_history",
    { from_date: now - day, to_date: now + day, outcome: 3, all_dud_types: true },
  ],
  ["a sport", { sport: { label: "", sportId: 4 } }, "dud_history", { sport_ids: [4] }],
  ["gifts of the last day", { result: gifts, period: undefined }, "get_gifted_bets", {}],
  ["one bet, as it was typed", { dudId: "007" }, "check_dud_status", { dud_id: "007" }],
])("the player sees %s", (_what, filter, command, params) => {
  const sent = withFilter(filter);
  expect(sent?.command).toBe(command);
  // Some requests keep their conditions under `where`, others directly in `params`. The empty
  // object expected for gifts matches whatever is there, so that case checks the command alone.
  expect(sent?.params?.where ?? sent?.params).toMatchObject(params);
});

test("chosen days count whole, where the player is", () => {
  // Built from local parts, where month 2 is March, so it is midnight in the player's zone. Two
  // days less one second later is 23:59:59 on 2 March, the end of the second chosen day.
  const from_date = new Date(2026, 2, 1).getTime() / 1000;
  const where = { from_date, to_date: from_date + 2 * day - 1 };
  expect(withFilter({ dateRange: dates })?.params).toMatchObject({ where });
});

test("the newest bet stands first, and only the answer to the latest filter counts", () => {
  load(placedBet(2), placedBet(1), placedBet(3));
  expect(myBets.betIds).toEqual([1, 2, 3]);
  // The same player and filter keep the old bets visible during a load; the new filter below
  // clears them at once.
  myBets.reload();
  expect(myBets.betIds).toEqual([1, 2, 3]);
  withFilter({ sport: { label: "", sportId: 4 } });
  expect(myBets.betIds).toEqual([]);
  // Answers the reload that the new filter has replaced, so it must change neither the list nor
  // the status. The next answer belongs to the current request.
  tell(placedBet(1));
  expect([myBets.betIds, myBets.status]).toEqual([[], "loading"]);
  backend.answer("GET_DUD_HISTORY_2", { details: { bets: [placedBet(9)] } });
  expect([myBets.betIds, myBets.status]).toEqual([[9], "loaded"]);
});

test("the filter is reset when the last page with the list closes", () => {
  // Two pages are open. Closing one brings the count from 2 to 1 and keeps the filter; closing the
  // other brings it to 0 and drops it.
  const [closeTab, closePage] = [myBets.show(), myBets.show()];
  withFilter({ dudId: "1" });
  closePage();
  expect(myBets.filter).toBeDefined();
  closeTab();
  expect(myBets.filter).toBeUndefined();
});

test("a bet that nobody finds is an error, and what others look up isn't listed", () => {
  load(placedBet(1));
  // The list has no such request waiting here, so this answer stands for a lookup made elsewhere.
  backend.answer("CHECK_DUD_STATUS", { details: { Id: 5, TypeId: 1, StateId: 1 } });
  expect(myBets.betIds).toEqual([1]);
  withFilter({ dudId: "5" });
  backend.refuse("CHECK_DUD_STATUS", "1", "No such bet");
  expect([myBets.betIds, myBets.status, myBets.errorText]).toEqual([[], "error", "No such bet"]);
});

test("nothing of a player stays after a logout", () => {
  load(placedBet(1));
  withFilter({ dudId: "1" });
  myBets.reload();
  // The id is cleared before the logout is announced, and the lookup is still waiting then. Its
  // late answer must not bring the bet back.
  setCurrentUserId("");
  player.forget();
  backend.answer("CHECK_DUD_STATUS", { details: { Id: 1, TypeId: 1, StateId: 1 } });
  expect([myBets.betIds, myBets.filter, myBets.status]).toEqual([[], undefined, "init"]);
  backend.reconnect();
  myBets.reload();
  // `withFilter` has already taken the first load's "dud_history" out of the log, so finding it
  // here would mean a load without a player.
  expect([myBets.status, commands()]).toEqual([
    "init",
    expect.not.arrayContaining(["dud_history"]),
  ]);
  setCurrentUserId("1002");
  // The new profile alone has to start the load; the test doesn't call `reload`.
  player.load();
  expect(myBets.status).toBe("loading");
});

describe("with two bets on a game", () => {
  let closePage: () => void;

  beforeEach(() => {
    // Comes before the load, because an answer starts the subscription to scores only while a page
    // shows the bets.
    closePage = myBets.show();
    // Game 5 is in both bets and game 6 in the first alone, so a push for game 5 has to reach two
    // bets and leave one selection untouched.
    const built = { tax_amount: 2, additional_info: "x", events: [placedEvent(5), placedEvent(6)] };
    load(placedBet(1, built), placedBet(2, { events: [placedEvent(5)] }));
    backend.answer("SUBS_OPEN_BETS_SCORE", {
      subid: "live",
      data: { game: { 5: { text_info: "0:0" } } },
    });
    backend.answer("MATCH_RESULTS", {
      details: [{ match_id: 5, score: "0:0", is_match_finished: false }],
    });
  });

  const gameOf = (dudId: number) => myBets.find(dudId)?.selections[0];

  test("a push updates the score and nothing else", () => {
    const before = myBets.find(1);
    backend.push("live", { game: { 5: { text_info: "1:0" } } });
    expect([gameOf(1)?.matchInfo, gameOf(2)?.matchInfo]).toEqual(["1:0", "1:0"]);
    const [game, other] = before?.selections ?? [];
    const selections = [{ ...game, matchInfo: "1:0" }, other];
    // Compares the whole bet, so a push that lost the tax, the extra information or the second
    // game would fail here.
    expect(myBets.find(1)).toEqual({ ...before, selections });
    // The game is no longer offered.
    backend.push("live", { game: { 5: null } });
    expect(gameOf(1)).toMatchObject({ matchInfo: "1:0", score: "0:0", isMatchFinished: false });
  });

  test("a reload replaces the subscription, and keeps the scores meanwhile", () => {
    backend.takeSent();
    load(placedBet(1, { events: [placedEvent(5)] }));
    expect(gameOf(1)).toMatchObject({ matchInfo: "0:0", score: "0:0" });
    expect(myBets.isLoadingScores).toBe(true);
    // The order counts: the old subscription ends before the new one is requested with "get".
    expect(commands()).toEqual(["dud_history", "get_match_scores", "unsubscribe", "get"]);
    backend.answer("SUBS_OPEN_BETS_SCORE", { subid: "next" });
    closePage();
    expect(backend.takeSent()).toMatchObject([
      { command: "unsubscribe", params: { subid: "next" } },
    ]);
    // A bet was settled while no page shows the list.
    load(placedBet(1));
    // With no page open the scores are still loaded once, but no "get" follows.
    expect(commands()).toEqual(["dud_history", "get_match_scores"]);
  });
});

describe("pushes for the player", () => {
  beforeEach(() => {
    load(placedBet(1, { cash_out: 5, tax_amount: 2 }), placedBet(2));
    backend.takeSent();
  });

  // Pushes offers and returns those that bets 1 and 2 have afterwards, `undefined` standing for
  // none. An empty object changes nothing and just reads them.
  const offers = (cashOuts: JsonObject) => {
    player.update({ cashOuts });
    return [1, 2].map((id) => myBets.find(id)?.cashOut?.toNumber());
  };

  test("update the offers of listed bets", () => {
    // Bet 3 isn't listed, so its offer is passed over.
    expect(offers({ 1: { amount: 6 }, 2: { amount: 7 }, 3: { amount: 8 } })).toEqual([6, 7]);
    // A push without an amount leaves the offer at 6 and changes the flag; the null further down
    // withdraws the offer.
    expect(offers({ 1: { is_custom_cashout_allowed: true } })).toEqual([6, 7]);
    expect(myBets.find(1)?.isCustomCashoutAllowed).toBe(true);
    expect(offers({ 1: { amount: "6.5" } })).toEqual([6.5, 7]);
    expect(offers({ 1: null })).toEqual([undefined, 7]);
    expect(myBets.find(1)?.taxAmount?.toNumber()).toBe(2);
  });

  test("win over older offers in an answer that arrives later", () => {
    myBets.reload();
    // Arrives during the load, so it is kept and applied again after the answer. The answer offers
    // 5 for both bets, yet 6 and no offer remain.
    offers({ 1: { amount: 6 }, 2: null });
    tell(placedBet(1, { cash_out: 5 }), placedBet(2, { cash_out: 5 }));
    expect(offers({})).toEqual([6, undefined]);
  });

  test("show each bet that has won, to players who want to know", () => {
    const settledDuds = { 1: { state: 3, win_amount: 20 }, 2: { state: 1 } };
    const settle = () => {
      player.update({ settledDuds });
      return [alertQueue.alerts.length, commands().at(-1)];
    };
    // Two bets are settled but one alert appears, for the bet with state 3. After the setting is
    // turned off the count stays at 1, while the list is loaded again all the same.
    expect(settle()).toEqual([1, "dud_history"]);
    myBets.followSettings({ dudWinNotification: { enabled: false } } as never);
    expect(settle()).toEqual([1, "dud_history"]);
  });
});

test.each<[what: string, changes: JsonObject, tooltip: string]>([
  ["a bet in euros", {}, "DUD_HISTORY.SPORT_DRAW.TOOLTIP_2"],
  ["a smaller one", { amount: 5 }, "DUD_HISTORY.SPORT_DRAW.TOOLTIP_1"],
  ["one in dollars", { currency: "USD" }, "DUD_HISTORY.SPORT_DRAW.TOOLTIP_3"],
  ["too small a stake", { amount: 1 }, ""],
  ["too low a price", { k: 1.4 }, ""],
  ["a lost bet", { outcome: 1 }, ""],
  ["a free bet", { client_bonus_id: 1, bonus_dud_amount: 10 }, ""],
  ["placed as it begins", { date_time: now }, ""],
])("the prize draw: %s", (_what, changes, tooltip) => {
  // `startTime` is the same moment as `now` when read as UTC. A bet placed one second later takes
  // part and one placed exactly then doesn't. An amount of 5 in euros reaches the lower range, and
  // 1 reaches none.
  const sportDraw = {
    startTime: "2026-03-14 18:00:00",
    endTime: "2026-03-20T18:00:00Z",
    outcomeInclude: [0, 3],
    minTotalOddDecimal: 1.5,
    ranges: {
      EUR: [
        { minAmount: 10, tooltip: "draw_range_2" },
        { minAmount: 5, tooltip: "draw_range_1" },
      ],
      USD: [{ minAmount: 8, tooltip: "draw_range_3" }],
    },
  };
  // The rule comes with the settings, so the controller from `beforeEach` is replaced by one
  // opened with them; `afterEach` disposes the new one.
  myBets.dispose();
  myBets = openMyBets(backend, player, { sportsbook: { dudHistory: { sportDraw } } });
  // `changes` is spread last so that a case can override the currency and the time.
  load(placedBet(1, { currency: "EUR", date_time: now + 1, ...changes }));
  expect(myBets.find(1)?.sportDrawTooltip).toBe(tooltip);
});
