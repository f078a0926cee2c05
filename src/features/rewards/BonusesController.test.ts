/*
 * Drives the bonuses controller with a fake backend and a fake player, and checks its lists, free
 * spins, history and claims. Nothing is answered by itself: a test starts a load, then answers or
 * refuses it by request id, so the order of the calls in a test is the order in which answers
 * arrive. The controller, backend and player are new for each test, while the two mocks are shared
 * and reset. Entries that can't be read are reported as errors, which a test has to take with
 * `takeErrors` to count them.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { parseCasinoGame } from "@/core/content/parseCasinoGame";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { HttpError } from "@/core/http/HttpError";
import { connectOutsideServices, type EventParameters } from "@/core/platform/outsideServices";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { filterPeriodOptions } from "@/core/time/filterPeriodOptions";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { takeErrors } from "~tests/reportedErrors";
import { BonusesController, type BonusServices } from "./BonusesController";
import { bonusCardItem } from "./bonuses/BonusCardItem";
import { type BonusHistoryFilter, bonusProductTypes } from "./history/BonusHistoryFilter";

let backend: FakeBackend;
let player: FakePlayer;
let bonuses: BonusesController;
const fetchGame = vi.fn<BonusServices["fetchGame"]>();
const verifyIdentity = vi.fn();

beforeEach(() => {
  // The deposit limits of a bonus are picked by this currency.
  setCurrentCurrency("EUR");
  backend = new FakeBackend();
  player = new FakePlayer();
  bonuses = new BonusesController(backend, player, { fetchGame, verifyIdentity });
  bonuses.start();
});

// The mocks outlive a test. Without the reset, prepared results would leak into the next one, and
// `toHaveBeenCalledTimes` would count earlier calls.
afterEach(() => {
  bonuses.dispose();
  fetchGame.mockReset();
  verifyIdentity.mockReset();
});

/**
 * Kind 6 is read as `freeDud`. The two ids have different roles: a claim sends 71 as `bonus_id`
 * and 7 as `client_bonus_id`.
 */
const freeBet = { id: 7, partner_bonus_id: 71, bonus_type: 6, name: "Derby", can_accept: true };

const answerSport = (...list: readonly JsonObject[]) =>
  backend.answer("GET_SPORT_BOOKS", { bonuses: list });

/**
 * Taking the sent requests also clears them, so a call gives only what was sent since the last
 * one.
 */
const takeNames = () => backend.takeSent().map(({ rid }) => rid);

/**
 * The requests of a full load, in the order in which they are sent. Numbers at the end of an id
 * are cut off before the comparison.
 */
const everything = [
  "GET_NEW_FREE_SPINS",
  "GET_ACTIVATED_FREE_SPINS",
  "GET_CASINO_BONUSES",
  "GET_SPORT_BOOKS",
  "GET_CASINO_BONUS_DETAILS",
  "GET_BONUSES_HISTORY",
  "GET_SPORT_BONUS_RULES",
];

test("rules stay while they reload, for another player or after a failure", () => {
  const rid = "GET_SPORT_BONUS_RULES";
  const read = () => [bonuses.rules.status, bonuses.sportBonusRules.map(({ dudType }) => dudType)];
  // The entry whose type is a word is dropped and reported once, while 2 and 3 on either side of
  // it stay.
  backend.answer(rid, { details: [{ DudType: 2 }, { DudType: "two" }, { DudType: 3 }] });
  expect(takeErrors()).toHaveLength(1);
  expect(read()).toEqual(["loaded", [2, 3]]);
  player.load();
  expect(read()).toEqual(["loading", [2, 3]]);
  backend.refuse(rid);
  expect(read()).toEqual(["error", [2, 3]]);
  // Only a successful answer replaces the old rules. One without `details` counts as loaded and
  // empty, not as a failure.
  bonuses.loadSportBonusRules();
  backend.answer(rid, {});
  expect(read()).toEqual(["loaded", []]);
});

test("bonuses of known kinds are read in their order, with the deposit in the player's currency", () => {
  player.load();
  const deposits = { eur: { min_amount: 10, max_amount: 500 }, usd: { min_amount: 20 } };
  // Kinds 1 and 9 give no bonus, so five entries become three: 2, 6 and 3, in the order of the
  // answer. With the currency set to EUR, the first gets the limits 10 and 500, and the `usd`
  // entry plays no part.
  answerSport(
    { bonus_type: 1 },
    { bonus_type: 2, money_requirenments: deposits, acceptance_type: 1 },
    { bonus_type: 6, client_bonus_expiration_date: 5, acceptance_type: 0 },
    { bonus_type: 9 },
    { bonus_type: 3 },
  );
  const [wagering, ...others] = bonuses.sportBonuses.value;
  expect(wagering).toMatchObject({
    type: "wagering",
    acceptance: "claimedButHaveNotMadeDeposit",
  });
  expect(`${wagering?.minAmount} ${wagering?.maxAmount}`).toBe("10 500");
  // Without an acceptance type or an expiration date, a bonus is still read: it gets "undefine"
  // and undefined.
  expect(others).toMatchObject([
    { type: "freeDud", clientExpiration: 5, acceptance: "notClaimed" },
    { type: "profitBoost", clientExpiration: undefined, acceptance: "undefine" },
  ]);
});

test("unchanged bonuses stay the same objects after a reload, and an invalid one costs no other", () => {
  player.load();
  answerSport({ ...freeBet, amount: 10 }, { ...freeBet, id: 8 });
  const [first, second] = bonuses.sportBonuses.value;
  const list = bonuses.sportBonuses.value;
  // The same answer a second time has to give the very same array, not just an equal one, so that
  // whoever compares by identity sees no change.
  bonuses.loadAll();
  answerSport({ ...freeBet, amount: 10 }, { ...freeBet, id: 8 });
  expect(bonuses.sportBonuses.value).toBe(list);
  bonuses.loadAll();
  // Only the first amount changes, from 10 to 12. That bonus becomes a new object, and the second
  // keeps its identity.
  answerSport({ ...freeBet, amount: 12 }, { ...freeBet, id: 8 });
  expect(bonuses.sportBonuses.value[0]).not.toBe(first);
  expect(bonuses.sportBonuses.value[1]).toBe(second);
  bonuses.loadAll();
  // The third entry is invalid, since its amount is `true`. It costs one reported error, and the
  // two valid ones still count as loaded.
  answerSport({ ...freeBet, amount: 12 }, { ...freeBet, id: 8 }, { ...freeBet, amount: true });
  expect([bonuses.sportBonuses.status, bonuses.count, takeErrors().length]).toEqual([
    "loaded",
    2,
    1,
  ]);
  bonuses.loadAll();
  // If no entry can be read, the load counts as failed and the two former bonuses stay. Only
  // forgetting the player empties the list.
  answerSport({ ...freeBet, amount: true });
  expect([bonuses.sportBonuses.status, bonuses.count]).toEqual(["error", 2]);
  expect(takeErrors()).toHaveLength(1);
  player.forget();
  expect([bonuses.sportBonuses.status, bonuses.count]).toEqual(["init", 0]);
});

test("a bonus that runs out while the player looks says so, and asks for no deposit any more", () => {
  // An hour from now in seconds. The clock is later moved by 3,600,000 ms, which is exactly this
  // moment, so a bonus is over at its end and not just after it. The other one has an hour left by
  // then.
  const end = Date.now() / 1000 + 3600;
  const unpaid = { id: 7, bonus_type: 2, acceptance_type: 1, client_bonus_expiration_date: end };
  const later = { ...unpaid, id: 8, client_bonus_expiration_date: end + 3600 };
  const read = () =>
    bonuses.sportBonuses.value.map((one) => [one.isOver, bonusCardItem(one).needsDeposit]);
  player.load();
  answerSport(unpaid, later);
  expect(read()).toEqual([
    [false, true],
    [false, true],
  ]);
  const [, second] = bonuses.sportBonuses.value;
  vi.advanceTimersByTime(3_600_000);
  expect(read()).toEqual([
    [true, false],
    [false, true],
  ]);
  // When the first bonus runs out, the second isn't rebuilt.
  expect(bonuses.sportBonuses.value[1]).toBe(second);
});

test("of two bonuses of one kind each is found, and one without an id by its kind", () => {
  player.load();
  // The first two share the partner id 71, so only their own ids tell them apart. The third has 0
  // for its own id and can be found only by its partner id 72.
  answerSport(freeBet, { ...freeBet, id: 8 }, { ...freeBet, id: 0, partner_bonus_id: 72 });
  const find = (id: number, partnerBonusId: number) =>
    bonuses.findBonus({ id, partnerBonusId })?.partnerBonusId;
  expect(bonuses.findBonus({ id: 8, partnerBonusId: 71 })?.id).toBe(8);
  // An own id other than 0 has to match: 9 finds nothing, although there are bonuses with the
  // partner id 71.
  expect([find(0, 72), find(9, 71), find(0, 73)]).toEqual([72, undefined, undefined]);
});

test("the game of a kind of free spins is looked up until it's found, and no more", async () => {
  const game = parseCasinoGame({ id: 1012 });
  const spins = (Id: number, ExternalId: number) => ({
    Id,
    ExternalId,
    Name: "",
    Description: "",
    Amount: 20,
    ClientBonusExpirationDate: 0,
    PartnerBonusId: ExternalId,
    AcceptanceType: 1,
  });
  // One round of loading. The requests for games are sent once the two lists are answered, so
  // their names are taken after that. Id 125 stands in both lists but is asked for once.
  const load = async () => {
    bonuses.freeSpins.load();
    backend.answer("GET_NEW_FREE_SPINS", { details: [spins(1, 125), spins(2, 126)] });
    backend.answer("GET_ACTIVATED_FREE_SPINS", { details: [spins(3, 125)] });
    const asked = takeNames().filter((rid) => rid?.startsWith("GET_FREE_SPIN_GAME_ID"));
    backend.answer("GET_FREE_SPIN_GAME_ID125", { details: { Result: ["1012", 1013] } });
    backend.answer("GET_FREE_SPIN_GAME_ID126", { details: {} });
    // Moves the clock by nothing, but lets the promises of `fetchGame` settle before the next
    // round begins.
    await vi.advanceTimersByTimeAsync(0);
    return asked;
  };
  // The first fetch fails, so 125 is asked for again in the second round, succeeds there and is
  // left alone in the third. The answer for 126 names no game, so it's asked for in all three.
  fetchGame.mockRejectedValueOnce(new HttpError("no answer")).mockResolvedValue(game);
  const ofBoth = ["GET_FREE_SPIN_GAME_ID125", "GET_FREE_SPIN_GAME_ID126"];
  expect([await load(), await load(), await load()]).toEqual([ofBoth, ofBoth, [ofBoth[1]]]);
  // Of several games in an answer, the first is fetched, with its id as text.
  expect(fetchGame.mock.lastCall?.[0]).toBe("1012");
  const { unclaimed, activated } = bonuses.freeSpins;
  const all = [...unclaimed.value, ...activated.value];
  expect(all.map((one) => bonuses.freeSpins.findGame(one))).toEqual([game, undefined, game]);
  expect(all[0]).toMatchObject({ acceptance: "undefine", clientExpiration: undefined });
});

const [sport, casino] = bonusProductTypes;
/**
 * In seconds, as the requests have it. The test sets the clock to the same moment in milliseconds.
 */
const now = Date.UTC(2026, 2, 14, 12) / 1000;

// A day has 86,400 seconds and a week 604,800, and the end lies a day ahead of now. Calendar days
// run from local midnight to a second before the midnight after the last day. The expected values
// are built from local dates too, so they hold in any time zone.
test.each<[string, BonusHistoryFilter | undefined, JsonObject]>([
  ["no filter", undefined, { product: "Sport" }],
  [
    "a product",
    { productType: casino },
    { from_date: now - 86_400, to_date: now + 86_400, product: "Casino" },
  ],
  [
    "a week",
    { productType: sport, period: filterPeriodOptions[2] },
    { from_date: now - 604_800, to_date: now + 86_400, product: "Sport" },
  ],
  [
    "days of the calendar",
    { productType: sport, dateRange: { start: "2026-03-01", end: "2026-03-01" } },
    {
      from_date: new Date(2026, 2, 1).getTime() / 1000,
      to_date: new Date(2026, 2, 2).getTime() / 1000 - 1,
      product: "Sport",
    },
  ],
])("the history is asked for by the filter: %s", (_, filter, params) => {
  vi.setSystemTime(now * 1000);
  // Drops what the controller sent when it started, so that only the request for the history is
  // left to compare.
  backend.takeSent();
  bonuses.history.applyFilter(filter);
  expect(backend.takeSent()).toEqual([
    { command: "get_client_bonus_balance_history", params, rid: "GET_BONUSES_HISTORY" },
  ]);
});

const seen = { place: "sport", location: "deposit" } as const;

/**
 * Connects an analytics service that records events in the returned array. It has to be called
 * before the action whose events are checked.
 */
function collectEvents() {
  const events: [string, EventParameters][] = [];
  const logEvent = (...event: [string, EventParameters]) => void events.push(event);
  connectOutsideServices({ analytics: { logEvent, setUser: () => undefined } });
  return events;
}

test("a claim tells what came of it, for its own bonus, and loads all anew", () => {
  player.load();
  // Both bonuses have the partner id 71. The events are expected to have the id and name of the
  // claimed one, so mixing the two up would show as "Drawn last".
  answerSport(freeBet, { ...freeBet, id: 8, name: "Drawn last" });
  const [bonus] = bonuses.sportBonuses.value;
  backend.takeSent();
  const events = collectEvents();
  bonuses.orders.claimBonus(bonus!, seen);
  expect(backend.takeSent()).toEqual([
    { command: "claim_bonus", params: { bonus_id: 71, client_bonus_id: 7 }, rid: "CLAIM_BONUS" },
  ]);
  expect(bonuses.orders.isUnderWay(bonus!)).toBe(true);
  backend.answer("CLAIM_BONUS");
  const about = { place: "sport", bonus_location: "deposit", bonus_id: "7", bonus_name: "Derby" };
  expect(events).toEqual([
    ["activate_bonus", { bonus_type: "BonusType.freeDud", bonus_name: "Derby" }],
    ["bonuses_claim_click", about],
    ["bonuses_claim_success", about],
  ]);
  expect(takeNames().map((rid) => rid?.replace(/_\d+$/, ""))).toEqual(everything);
  // The bonus stays busy until the list has reloaded, which shows whether the player has to deposit
  // first.
  expect([alertQueue.alerts, bonuses.orders.isUnderWay(bonus!)]).toEqual([[], true]);
  // The listener stores what a button would read at the moment of each notification. It has to end
  // as false: if the bonus were freed only after the last notification, a button would stay busy.
  let isButtonBusy = true;
  bonuses.addListener(() => {
    isButtonBusy = bonuses.orders.isUnderWay(bonus!);
  });
  answerSport({ ...freeBet, acceptance_type: 2 });
  expect([alertQueue.alerts[0]?.title, isButtonBusy]).toEqual([
    "BONUSES.CLAIM_SUCCESS_TITLE",
    false,
  ]);
});

test("who comes next hears nothing of a bonus that the last player has claimed", () => {
  player.load();
  answerSport(freeBet);
  bonuses.orders.claimBonus(bonuses.sportBonuses.value[0]!, seen);
  backend.answer("CLAIM_BONUS");
  // The claim has succeeded, but its message still waits for the reloaded list. The next player's
  // list must not set it off.
  player.forget();
  player.load();
  answerSport();
  expect(alertQueue.alerts).toEqual([]);
});

test("what becomes of a casino bonus is read in its own list, and says what it waits for", () => {
  player.load();
  const answerCasino = (...list: JsonObject[]) =>
    backend.answer("GET_CASINO_BONUSES", { bonuses: list });
  answerSport();
  answerCasino(freeBet);
  const [bonus] = bonuses.casinoBonuses.value;
  bonuses.orders.claimBonus(bonus!, seen);
  backend.answer("CLAIM_BONUS");
  // The sport list arrives first and doesn't have the bonus. The single message expected below
  // comes from the casino list, where acceptance type 1 means that a deposit is still due.
  answerSport();
  answerCasino({ ...freeBet, acceptance_type: 1 });
  expect(alertQueue.alerts.map(({ subtitle }) => subtitle)).toEqual([
    "BONUSES.CLAIM_SUCCESS_DEPOSIT",
  ]);
  // The old object is passed on although the list has reloaded since. Once the casino list comes
  // back empty, no bonus is left.
  bonuses.orders.convertFreeDudToMoney(bonus!, seen);
  backend.answer("CONVERT_FREE_DUD_TO_MONEY");
  answerCasino();
  expect(bonuses.allBonuses).toEqual([]);
});

const sumsub = { enabled: true };

// Code 3096 gets a text about identity, and any other shows the backend's own message. An
// `undefined` title in a row makes the parameter's default apply. The last column is the number of
// identity checks that the alert's button starts.
test.each([
  ["leads to the check", "torbelan", "3096", "VERIFICATION_ERROR_TITLE", 1],
  ["says what is missing, where the brand has no check for it", "rivolo", "3096", undefined, 0],
  ["says why", "torbelan", "1", undefined, 0],
])("a refused claim %s", (_, brand, code, title = "CLAIM_ERROR_TITLE", checks) => {
  setCurrentFlavor(brand);
  // The check is switched on in each case, so the difference between the first two rows comes from
  // the brand alone.
  const documents = { enabled: true, values: { sumsub } };
  setSiteConfigJson({ options: { user_profile_settings: { documents } } });
  player.load();
  answerSport(freeBet);
  bonuses.orders.claimBonus(bonuses.sportBonuses.value[0]!, seen);
  backend.refuse("CLAIM_BONUS", code, "Not yet.");
  const [alert] = alertQueue.alerts;
  const subtitle = code === "3096" ? "BONUSES.CLAIM_ERROR_IDENTITY" : "Not yet.";
  expect(alert).toMatchObject({ title: `BONUSES.${title}`, subtitle });
  // Presses the first button if there is one, which starts the identity check only in the first
  // case.
  alert?.actions[0]?.onPressed?.();
  expect(verifyIdentity).toHaveBeenCalledTimes(checks);
});
