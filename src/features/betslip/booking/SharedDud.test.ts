/*
 * Tests how a shared bet is copied into the slip. Each test opens bet 70, answers with its
 * outcomes, closes the page that shows it with "add", and confirms the alert that follows. Only
 * then does the answer with the offered games decide which outcomes arrive, what kind of bet they
 * form and what the player is told.
 */
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import { watchPages } from "~tests/watchPages";

/**
 * Outcomes are in game 5 unless `more` says otherwise.
 */
const shared = (id: number, more = {}) => ({
  SelectionId: id,
  MatchId: 5,
  Price: 2,
  State: 1,
  ...more,
});

// The shared system needs at least 2 winners. With 3 outcomes left that is still a system, with 2
// both would have to win, which is a multiple, and 1 can only be a single.
test.each([
  [3, "system"],
  [2, "multiple"],
  [1, "single"],
])("of a shared system with %i outcomes left, the slip makes a %s", async (left, type) => {
  const on = { enabled: true };
  const coupon_tabs = { single_tab: on, multiple_tab: on, system_tab: on };
  const settings = { multiple_auto_switch: true };
  setSiteConfigJson({ betting_options: { coupon_tabs: { ...coupon_tabs, settings } } });
  const pages = watchPages();
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  betslip.booking.shared.open(70);
  const ids = [1, 2, 3];
  // Each outcome gets a game of its own, so that they can be combined.
  const SelectionList = ids.map((id) => shared(id, { MatchId: id }));
  backend.answer("CHECK_DUD_STATUS", {
    details: { Id: 70, TypeId: 3, SystemMinCount: 2, SelectionList },
  });
  // The alert is read after this wait, because it comes once the page has closed.
  await pages.close("add");
  alertQueue.alerts[0]?.actions[0]?.onPressed?.();
  const gameOf = (id: number) => ({
    id,
    is_blocked: 0,
    market: { 7: { id: 7, event: { [id]: { id, price: 2 } } } },
  });
  // Offers the first `left` outcomes: with 2, outcomes 1 and 2 remain and 3 is gone.
  const game = Object.fromEntries(ids.slice(0, left).map((id) => [id, gameOf(id)]));
  backend.answer("CHECK_GAMES_IN_BOOKING", { game });
  expect(betslip.cards.list.map((card) => card.type)).toEqual([type]);
  betslip.dispose();
});

// In the second case, outcome 2 is still offered but has another state, and that alone keeps it
// out of the slip.
test.each<[what: string, selections: object[], offered: number[], slip: number[], told: string]>([
  ["all", [shared(1), shared(2)], [1, 2], [1, 2], "ALL_EVENTS_ADDED"],
  ["lost, one over", [shared(1), shared(2, { State: 3 })], [1, 2], [1], "PARTIAL_EVENTS_ADDED"],
  ["one gone", [shared(1), shared(2)], [2], [2], "PARTIAL_EVENTS_ADDED"],
  ["none left", [shared(1), shared(2)], [], [9], "NO_EVENTS_ADDED"],
])(
  "a shared bet is copied as far as it can be: %s",
  async (_, SelectionList, offered, slip, told) => {
    const pages = watchPages();
    const backend = new FakeBackend();
    const betslip = openBetslip(backend);
    // Shows whether the slip was replaced: 9 has to go as soon as one shared outcome can be
    // copied, and stay if none can.
    betslip.picks.add(selectionOf(9));
    betslip.booking.shared.open(70);
    backend.answer("CHECK_DUD_STATUS", {
      details: { Id: 70, TypeId: 2, Price: 4, SelectionList } as never,
    });
    await pages.close("add");
    alertQueue.alerts[0]?.actions[0]?.onPressed?.();
    const event = Object.fromEntries(offered.map((id) => [id, { id, price: 1.8 }]));
    const game = { 5: { id: 5, is_blocked: 0, market: { 7: { id: 7, event } } } };
    backend.answer("CHECK_GAMES_IN_BOOKING", { game });
    expect(betslip.selections.map(({ eventId }) => eventId)).toEqual(slip);
    expect(toastQueue.toasts.map(({ message }) => message)).toEqual([`COUPON.SHARE_DUD.${told}`]);
    betslip.dispose();
  },
);
