import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setTexts } from "@/core/localization/translate";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { parseSportBonusRules } from "@/features/rewards/SportBonusRule";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../BetslipController";
import texts from "../texts/en.json";

let backend: FakeBackend;
let betslip: BetslipController;

beforeEach(() => {
  setTexts(texts);
  setCurrentCurrency("EUR");
  setSiteConfigJson({
    betting_options: { place_dud_notifications: { alert: { enabled: true } } },
  });
  backend = new FakeBackend();
  betslip = openBetslip(backend);
  for (const eventId of [1, 2]) betslip.picks.add(selectionOf(eventId));
  for (const { id } of betslip.cards.list) betslip.cards.setCardStake(id, "10");
});

afterEach(() => betslip.dispose());

const left = () => betslip.selections.map(({ eventId }) => eventId);

const press = (button: string) =>
  alertQueue.alerts[0]?.actions.find(({ label }) => label === button)?.onPressed?.();

/** Places the first of the two bets, which the backend accepts at the price `k`. */
function acceptFirst(k: number, more = {}) {
  betslip.placement.placeBets(betslip.cards.list.slice(0, 1));
  const bet = { dud_id: 7, type: 1, amount: 10, k, events: [{ selection_id: 1 }], ...more };
  backend.answer("CREATE_BETS", { Data: [bet] });
}

test("the player reads what the placed bet may win, at the price at which it was taken", () => {
  acceptFirst(1.9);
  expect(alertQueue.alerts).toMatchObject([
    {
      title: "Bet accepted",
      subtitle: "Single, 10.00\u00a0€ at 1.90",
      result: { outcome: "done", amount: { caption: "Possible win", text: "19.00\u00a0€" } },
    },
  ]);
});

test("a chain is told without a price: its outcomes are bet on one after the other", () => {
  const alert = { enabled: true };
  setSiteConfigJson({
    betting_options: { coupon_tabs: { chain_tab: alert }, place_dud_notifications: { alert } },
  });
  betslip.picks.add(selectionOf(3));
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, "10");
  betslip.placement.placeBets(betslip.cards.list);
  const events = [1, 2, 3].map((selection_id) => ({ selection_id }));
  backend.answer("CREATE_BETS", { Data: [{ dud_id: 7, type: 4, amount: 10, k: 8, events }] });
  expect(alertQueue.alerts).toMatchObject([
    { subtitle: "Chain, 10.00\u00a0€", result: { amount: { text: "40.00\u00a0€" } } },
  ]);
});

test("no bonus is promised for a price that fell below its limit before the bet was taken", () => {
  const alert = { enabled: true };
  setSiteConfigJson({
    betting_options: { coupon_tabs: { multiple_tab: alert }, place_dud_notifications: { alert } },
  });
  const rule = { DudType: 2, AmountPercent: 10, MinOdds: 1.5, MaximumSelections: 5 };
  const sportBonusRules = parseSportBonusRules([rule], "rules");
  betslip.money.followBonuses({ sportBonusRules }, { boostedByGame: new Map() });
  betslip.picks.add(selectionOf(3));
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, "10");
  betslip.placement.placeBets(betslip.cards.list);
  const market = { 1: { id: 1, event: { 1: { id: 1, price: 1.4 } } } };
  const competition = { 1: { game: { 1: { id: 1, market } } } };
  backend.answer("1", { subid: "1", data: { sport: { 1: { competition } } } });
  const events = [1, 2, 3].map((selection_id) => ({ selection_id }));
  backend.answer("CREATE_BETS", { Data: [{ dud_id: 7, type: 2, amount: 10, k: 5.6, events }] });
  expect(alertQueue.alerts).toMatchObject([{ result: { amount: { text: "56.00\u00a0€" } } }]);
});

test("what was placed leaves the slip, even if its ids come as texts", () => {
  acceptFirst(1.9, { events: [{ selection_id: "1" }] });
  press("Close");
  expect(left()).toEqual([2]);
});

test("a changed bet is told with what the former one was worth when it was replaced", () => {
  betslip.takeOut([2]);
  betslip.edited.begin({ dudId: 5, cashOutAmount: new Decimal(9.5), eventIds: [1] });
  acceptFirst(2, { amount: 15.7 });
  expect(alertQueue.alerts).toMatchObject([
    {
      subtitle: "Single, 15.70\u00a0€ at 2.00",
      result: { amount: { text: "31.40\u00a0€" } },
    },
  ]);
});

test("no win is shown if the answer has no price, and one has changed since the tap", () => {
  const alert = { enabled: true };
  setSiteConfigJson({
    betting_options: { coupon_tabs: { system_tab: alert }, place_dud_notifications: { alert } },
  });
  betslip.picks.add(selectionOf(3));
  const placeAt = (price: number) => {
    for (const { id } of betslip.cards.list) betslip.cards.setCardStake(id, "10");
    betslip.placement.placeBets(betslip.cards.list);
    const game = { 1: { id: 1, market: { 1: { id: 1, event: { 1: { id: 1, price } } } } } };
    const tree = { sport: { 1: { id: 1, competition: { 1: { id: 1, game } } } } };
    backend.answer("1", { subid: "s", data: tree });
    backend.push("s", tree);
    const events = [1, 2, 3].map((selection_id) => ({ selection_id }));
    backend.answer("CREATE_BETS", { Data: [{ dud_id: 7, type: 3, amount: 30, k: 0, events }] });
    return alertQueue.alerts.at(-1)?.result?.amount?.text;
  };
  expect([placeAt(2), placeAt(1.5)]).toEqual(["120.00\u00a0€", undefined]);
});

test("its outcomes stay for another bet without a stake, or go; the other bet stays as it was", () => {
  acceptFirst(2);
  expect([left(), betslip.cards.list.map(({ stake }) => stake)]).toEqual([
    [1, 2],
    ["", "10"],
  ]);
  press("Bet again");
  expect(left()).toEqual([1, 2]);
  press("Close");
  expect(left()).toEqual([2]);
});

test("what the bookmaker has yet to look at isn't told as accepted", () => {
  acceptFirst(2, { is_superbet: true });
  expect([left(), alertQueue.alerts]).toEqual([[2], []]);
  expect(toastQueue.toasts).toMatchObject([{ title: "Super bet", type: "informing" }]);
});
