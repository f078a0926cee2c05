/*
 * Tests the bet builder mode of a game page, with the page, the slip and the controller sharing
 * one fake backend. `market` makes the page's markets, `offered` holds what the backend allows to
 * be combined, and `answer` sends it. Tests then switch the mode, put outcomes into the slip with
 * `pick`, and read from `open` which ones the page still lets the player tap.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { PinnedMarketsState } from "@/features/sport/event/PinnedMarketsState";
import { emptyRaceInfo } from "@/features/sport/event/RaceInfoModel";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../BetslipController";
import { DudBuilderController } from "./DudBuilderController";

/** A market of the game page. Market 3 has the outcomes 30, 31 … */
function market(id: number, type: string, outcomes: readonly JsonObject[], isBuildable = true) {
  const event = outcomes.map((one, index) => {
    const eventId = id * 10 + index;
    // The outcome's own fields are spread last, so they win over the defaults.
    return [eventId, { id: eventId, price: 2, order: index, ...one }] as const;
  });
  const kind = { name: type, market_type: type, type, order: id };
  return { id, ...kind, available_for_betbuilder: isBuildable, event: Object.fromEntries(event) };
}

/**
 * These differ on purpose from the offer below. The result market is spelled with another capital
 * there, and the handicap has one number, 0.5, for the bases -0.5 and 0.5. Outcomes 10, 20 and 21
 * must be matched all the same.
 */
const markets = [
  market(1, "MatchResult", [
    { type_1: "W1", name: "W1" },
    { type_1: "W2", name: "W2" },
  ]),
  market(2, "AsianHandicap", [
    { type_1: "Home", name: "W1", base: -0.5 },
    { type_1: "Away", name: "W2", base: 0.5 },
  ]),
  market(3, "CorrectScore", [{ name: "1:0", home_value: 1, away_value: 0 }, { name: "2:0" }]),
  market(4, "OddEven", [{ type_1: "Odd" }, { type_1: "Even" }], false),
];

/**
 * The backend's answer with the outcomes that can still be added: those above, in the bet builder's
 * format.
 */
const offered: readonly JsonObject[] = [
  {
    Kind: "matchResult",
    Events: [
      { Kind: "W1", K: 2 },
      { Kind: "W2", K: 0 },
    ],
  },
  {
    Kind: "AsianHandicap",
    NameNumber: 0.5,
    Events: [
      { Kind: "Home", K: 2 },
      { Kind: "Away", K: 2 },
    ],
  },
  { Kind: "CorrectScore", Events: [{ Name: "1:0", K: 2, HomeValue: 1, AwayValue: 0 }] },
];

let backend: FakeBackend;
let page: GameSubscriptionController;
let betslip: BetslipController;
let builder: DudBuilderController;

beforeEach(() => {
  const dud_builder = { native_allowed: { enabled: true } };
  setSiteConfigJson({ betting_options: { betting_modes: { dud_builder } } });
  setPartnerConfig({ ...defaultPartnerConfig, dudBuilderIhEnabled: true });
  backend = new FakeBackend();
  const { preferences } = new FakePhone();
  const pinned = new PinnedMarketsState(preferences);
  page = new GameSubscriptionController(backend, preferences, pinned, async () => emptyRaceInfo);
  page.start(7);
  betslip = openBetslip(backend);
  builder = new DudBuilderController(backend, betslip);
  builder.start(page);
  const game = { id: 7, market: Object.fromEntries(markets.map((one) => [one.id, one])) };
  const competition = { 3: { id: 3, game: { 7: game } } };
  const sport = { 1: { id: 1, region: { 2: { id: 2, competition } } } };
  // Answers the subscription that `page.start(7)` opened, so the markets arrive when the
  // controller is already attached to the page.
  backend.answer("SUBS_GAME_7", { subid: "5", data: { sport } });
});

afterEach(() => {
  // The reverse of the order of creation: the controller works on the slip and the page, so it
  // goes first.
  for (const one of [builder, betslip, page]) one.dispose();
});

const answer = () =>
  backend.answer("get_bb_markets_7", { details: [{ MatchId: 7, DudBuilderMarkets: offered }] });

const pick = (eventId: number) => {
  // Undoes the numbering in `market`: outcome 21 belongs to market 2.
  const place = { gameId: 7, sportId: 1, typeId: 1, marketId: Math.floor(eventId / 10) };
  betslip.picks.add(selectionOf(eventId, place));
  // Takes out nothing, but notifies the slip's listeners.
  betslip.takeOut([]);
};

/** The outcomes that can be picked, as the page lists them. */
const open = () =>
  page.markets.rows.flatMap((row) =>
    row.kind === "outcomes"
      ? row.cells.flatMap((cell) => {
          // Empty cells, and outcomes that the page doesn't know or that its rules close, are left
          // out.
          const event = cell && page.markets.findEvent(cell.eventId);
          return event && page.markets.rules.isOpen(event) ? [event.id] : [];
        })
      : [],
  );

test("the mode leaves what still goes together with the player's picks", () => {
  const all = [10, 11, 20, 21, 30, 31, 40, 41];
  expect(open()).toEqual(all);
  builder.toggleMode();
  // Before the backend has answered, only market 4 is gone, because it is marked as not available
  // for the builder.
  expect(open()).toEqual([10, 11, 20, 21, 30, 31]);
  expect(page.markets.kindCounts.size).toBe(0);
  answer();
  // Outcome 11 is offered at a price of 0 and 31 isn't in the offer at all, so both close.
  expect(open()).toEqual([10, 20, 21, 30]);
  // Markets 1, 2 and 3 still have open outcomes and are counted under a single kind.
  expect([...page.markets.kindCounts.values()]).toEqual([3]);
  pick(20);
  // Picking 20 closes 21, the other side of the same handicap, without waiting for a new answer.
  expect(open()).toEqual([10, 20, 30]);
  expect(backend.takeSent().at(-1)?.params?.dud_builder_markets).toMatchObject([
    { MatchId: 7, Selections: [{ SelectionId: 20, MarketId: 2 }] },
  ]);
  // Leaving the mode opens everything again, although 20 is still in the slip.
  builder.toggleMode();
  expect(open()).toEqual(all);
  expect(page.markets.kindCounts.size).toBe(0);
});

test("the player hears of a pick that doesn't go with the others, and may add to these", () => {
  builder.toggleMode();
  answer();
  for (const eventId of [20, 10]) pick(eventId);
  // A total of 0 means that 20 and 10 have no common price, which the player is told in a toast.
  backend.answer("get_bb_odds_7", { details: { TotalOdd: 0 } });
  expect(toastQueue.toasts.map(({ message }) => message)).toEqual([
    "COUPON.OUTCOMES_CANNOT_BE_COMBINED",
  ]);
  // Outcome 30 stays open despite the failed combination, while 11 and 21 remain closed.
  expect(open()).toEqual([10, 20, 30]);
});

test("taps combine outcomes or bet at once: one mode ends the other", () => {
  betslip.sheet.setViewState("quickDud");
  builder.toggleMode();
  expect([betslip.quick.isOn, builder.isModeOn]).toEqual([false, true]);
  // Quick bet is switched on through the view state of the sheet, not through the controller,
  // which still has to notice and end its own mode.
  betslip.sheet.setViewState("quickDud");
  expect([betslip.quick.isOn, builder.isModeOn]).toEqual([true, false]);
});
