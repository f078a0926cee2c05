/*
 * Tests placed-bet cards together with the controllers behind them: the history comes from a fake
 * backend, cash-out offers from a fake player, and repeated or changed bets land in a real
 * betslip. Most tests first set what the site allows, then render cards from raw bet JSON, press a
 * button and confirm the alert, and finally read the slip. The two tables at the end only check
 * whether a button is there. The controllers are created anew for each test and disposed
 * afterwards, so selections don't leak from one test into the next.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { Profiler } from "react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { isSwitchOn } from "@/features/betslip/cards/switchers";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { openBetslip } from "~tests/openBetslip";
import { openMyBets } from "~tests/openMyBets";
import { placedBet, placedEvent } from "~tests/placedBet";
import { renderWith } from "~tests/renderWith";
import type { MyBetsController } from "../../MyBetsController";
import { DudCard } from "./DudCard";

let backend: FakeBackend;
let player: FakePlayer;
let myBets: MyBetsController;
let betslip: ReturnType<typeof openBetslip>;

beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
  myBets = openMyBets(backend, player);
  betslip = openBetslip(backend);
});

afterEach(() => {
  myBets.dispose();
  betslip.dispose();
});

/**
 * Loads the bets and mounts one card for each. The history is reloaded and answered before
 * anything is mounted, so the cards find their records on the first render. The returned mock is
 * called with a bet's id whenever something inside that bet's `Profiler` renders again.
 */
function renderCards(...bets: JsonObject[]) {
  myBets.reload();
  backend.answer("GET_DUD_HISTORY", { details: { bets } });
  const rerendered = vi.fn();
  const settings = new UserSettingsController(
    new FakePhone().preferences,
    { setAppLanguage: async () => {} },
    () => {},
  );
  const cards = bets.map(({ id }) => (
    <Profiler key={`${id}`} id={`${id}`} onRender={() => rerendered(id)}>
      <DudCard dudId={Number(id)} />
    </Profiler>
  ));
  renderWith([myBets, betslip, settings], cards);
  // Mounting calls `onRender` for each card, too. Without clearing, those calls would be counted
  // as re-renders.
  rerendered.mockClear();
  return rerendered;
}

test("a new offer re-renders only its own card", () => {
  const two = { type: 2, events: [placedEvent(1), placedEvent(2)] };
  const rerendered = renderCards(
    placedBet(1),
    placedBet(2, two),
    placedBet(3),
    placedBet(4, { type: 51 }),
  );
  // Only bets 2 and 4 get an offer. The calls `[[2], [4]]` are flattened to `[2, 4]`, so a render
  // of card 1 or 3, or a second one of card 2, fails the test.
  act(() => player.update({ cashOuts: { 2: { amount: 5 }, 4: { amount: 6 } } }));
  expect(rerendered.mock.calls.flat()).toEqual([2, 4]);
});

const on = { enabled: true };

/**
 * Each name becomes a tab's setting: "system" gives `system_tab: { enabled: true }`. Without
 * names, repeating and editing are on, but no tab is listed.
 */
const allowChanges = (...tabs: readonly string[]) =>
  setSiteConfigJson({
    betting_options: {
      coupon_tabs: {
        settings: { multiple_auto_switch: true },
        ...Object.fromEntries(tabs.map((name) => [`${name}_tab`, on])),
      },
      repeat_dud: { enabled: true },
      betting_modes: { edit_dud: { enabled: true } },
    },
  });

/**
 * Buttons are looked up by text key, which has to match the key that `DudCardActions` builds for
 * its label.
 */
const nameOf = (mode: "EDIT" | "REPEAT") => `MY_BETS.DUD_CARD.${mode}_DUD_ALERT.TITLE`;

test("a bet that is changed comes into the slip with what is left of it", () => {
  allowChanges();
  const won = placedEvent(5, { outcome: 3 });
  // Event 5 is already won, so only event 6, whose id is 60, becomes a selection. The edited state
  // still lists both events, 50 and 60, since it describes the whole placed bet.
  renderCards(placedBet(1, { type: 2, cash_out: 4.5, events: [won, placedEvent(6)] }));
  fireEvent.click(screen.getByRole("button", { name: nameOf("EDIT") }));
  act(() => alertQueue.alerts[0]?.actions[0]?.onPressed?.());
  expect(betslip.selections.map(({ eventId }) => eventId)).toEqual([60]);
  expect(betslip.edited.state).toMatchObject({ dudId: 1, eventIds: [50, 60] });
  expect(betslip.edited.state?.cashOutAmount.toNumber()).toBe(4.5);
  // Only one bet can be changed at a time.
  expect(screen.queryByRole("button", { name: nameOf("EDIT") })).toBeNull();
});

test.each<[name: string, told: JsonObject, kind: string]>([
  ["system", { type: 3, system_min_count: 3 }, "system 3"],
  ["chain", { type: 4 }, "chain 1"],
  ["trixie", { type: 5 }, "trixie 2"],
  ["multiple", { type: 2 }, "multiple 4"],
])("a %s is of the same kind and size when it's bet again or changed", (name, told, kind) => {
  // A trixie consists of exactly three selections. The other kinds are tried with four.
  const count = name === "trixie" ? 3 : 4;
  const events = Array.from({ length: count }, (_, index) => placedEvent(index + 5));
  for (const mode of ["REPEAT", "EDIT"] as const) {
    allowChanges("complex", "multiple", "system", "chain");
    renderCards(placedBet(1, { ...told, cash_out: 4.5, events }));
    fireEvent.click(screen.getByRole("button", { name: nameOf(mode) }));
    // Two alerts are opened in one test, one for each mode, so the newest is taken. Its first
    // action is the confirm button.
    act(() => alertQueue.alerts.at(-1)?.actions[0]?.onPressed?.());
    const kinds = betslip.cards.list.map(({ type, minSize }) => `${type} ${minSize}`);
    // After a repeat, the slip may offer other kinds as well. A changed bet has to keep its kind,
    // so then its card must be the only one.
    if (mode === "REPEAT") expect(kinds).toContain(kind);
    else {
      expect(kinds).toEqual([kind]);
      // The rows begin with the selections, followed by the bet: four rows for the trixie, five
      // for the others.
      expect(betslip.sheet.rows.map(({ type }) => type).slice(0, count + 1)).toEqual([
        ...events.map(() => "selection"),
        "bet",
      ]);
    }
    // Unmounts the card of the first round. Otherwise `getByRole` would find two buttons with the
    // same name in the second round and throw.
    cleanup();
  }
});

test.each([
  ["single", 1, 1],
  ["trixie", 5, 3],
])("a %s each way is each way again, once its outcomes are known", (kind, type, count) => {
  allowChanges("complex", "single");
  const events = Array.from({ length: count }, (_, index) => placedEvent(index + 5));
  renderCards(placedBet(1, { type, each_way: true, events }));
  fireEvent.click(screen.getByRole("button", { name: nameOf("REPEAT") }));
  act(() => alertQueue.alerts[0]?.actions[0]?.onPressed?.());
  // Answers for each selection separately, under its event id, with an outcome that allows each
  // way. Only then can the slip's switch be expected to be on.
  for (const { eventId: id, gameId } of betslip.selections) {
    const market = { 4: { id: 4, event: { [id]: { id, price: 2, ew_allowed: true } } } };
    const competition = { 1: { game: { [gameId]: { id: gameId, market } } } };
    backend.answer(`${id}`, { subid: `${id}`, data: { sport: { 1: { competition } } } });
  }
  // Collects the cards of all kinds, so the test also fails if each way is switched on for a kind
  // other than the placed one.
  const both = betslip.cards.list.filter((card) => isSwitchOn(card, "eachWaySwitcher"));
  expect(both.map((card) => card.type)).toEqual([kind]);
});

test.each<[what: string, told: JsonObject, canRepeat: boolean]>([
  ["open", {}, true],
  ["on hold", { outcome: -5 }, false],
  ["lost", { outcome: 1, events: [placedEvent(5, { outcome: 1 })] }, false],
  ["partly paid", { events: [placedEvent(5, { is_calculated: true }), placedEvent(6)] }, false],
  ["a system, which the slip doesn't have", { type: 3, system_min_count: 2 }, false],
  ["a forecast", { type: 42, events: [placedEvent(5), placedEvent(6)] }, false],
])("whether a bet can be repeated that is %s", (_what, told, canRepeat) => {
  // No tab is named, which is what the system's row relies on. With the system tab enabled, as in
  // the test of kinds above, a system can be repeated.
  allowChanges();
  renderCards(placedBet(1, told));
  const button = screen.queryByRole("button", { name: nameOf("REPEAT") });
  expect(button !== null).toBe(canRepeat);
});

test.each<[what: string, told: JsonObject, canChange: boolean]>([
  ["open", {}, true],
  ["each way", { each_way: true }, false],
  ["of a kind that only shops take", { type: 13 }, false],
])("whether a bet can be changed that is %s", (_what, told, canChange) => {
  allowChanges();
  // Each bet has a cash-out amount, so a missing button can't be due to a lack of one.
  renderCards(placedBet(1, { cash_out: 4.5, ...told }));
  const button = screen.queryByRole("button", { name: nameOf("EDIT") });
  expect(button !== null).toBe(canChange);
});
