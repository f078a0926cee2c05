/*
 * Checks the way from a backend limit to the stake in the card, through the whole betslip with a
 * fake backend. Each test starts with three picks in a slip whose first card makes three bets, so
 * a limit is divided by three unless a test changes the bet. The load() helper starts a request
 * and returns its id, with which the test then answers or refuses it. What happens between those
 * two steps decides whether the answer may still be entered.
 */
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { holdBitcoin } from "~tests/holdBitcoin";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../BetslipController";

let backend: FakeBackend;
let betslip: BetslipController;

beforeEach(() => {
  setSiteConfigJson({ betting_options: { coupon_tabs: { system_tab: { enabled: true } } } });
  backend = new FakeBackend();
  betslip = openBetslip(backend);
  for (const eventId of [1, 2, 3]) betslip.picks.add(selectionOf(eventId));
});

afterEach(() => betslip.dispose());

const card = () => betslip.cards.list[0]!;

const load = () => {
  betslip.placement.loadMaxStake(card().id);
  expect(betslip.placement.isLoadingMax(card().id)).toBe(true);
  return `GET_MAX_DUD${card().id}`;
};

// The limit is for all bets together and the stake for one: 100 / 3 is cut to 33.33, or to 33
// where stakes are whole amounts.
test.each([
  ["torbelan_de", 3703.5, "1234.50"],
  ["rivolo", 100, "33.33"],
  ["pellavo_cm", 100, "33"],
])("for %s, a maximum of %d for three bets is a stake of %s", (flavor, amount, stake) => {
  setCurrentFlavor(flavor);
  backend.answer(load(), { details: { amount } });
  expect([card().stake, betslip.placement.isLoadingMax(card().id)]).toEqual([stake, false]);
});

test("a small part of a coin is a stake, too, also where others are whole amounts", () => {
  holdBitcoin();
  setCurrentFlavor("pellavo_cm");
  backend.answer(load(), { details: { amount: 0.01 } });
  expect([card().stake, card().stakeProblem]).toEqual(["0.00333333", undefined]);
});

// An answer without an amount falls back to the balance, 250.50 / 3 = 83.50, while an amount of 0
// is a real limit.
test.each([
  ["without a limit, it's all that the player has", {}, "83.50"],
  ["where nothing can be bet, it's nothing", { amount: 0 }, "0.00"],
])("%s", (_, details, stake) => {
  backend.answer(load(), { details });
  expect(card().stake).toBe(stake);
});

// The lower of limit and bonus money counts: min(100, 30) / 3 = 10.00.
test("of bonus money it's no more than there is", () => {
  enterBetslip(betslip, { balance: 250.5, is_bonus_allowed: true, bonus_money: 30 });
  betslip.cards.setSwitcher(card().id, "bonusMoneySwitcher", true);
  backend.answer(load(), { details: { amount: 100 } });
  expect([card().stake, card().stakeProblem]).toEqual(["10.00", undefined]);
});

// The edited bet is a single one, so 100 - 40 = 60 isn't divided.
test("what a bet is worth that the player changes is in the maximum already", () => {
  betslip.edited.begin({ dudId: 9, cashOutAmount: new Decimal(40), eventIds: [1, 2, 3] });
  backend.answer(load(), { details: { amount: 100 } });
  expect(card().stake).toBe("60.00");
});

test("a refusal changes nothing, and an answer is ignored if the bet has changed since", () => {
  betslip.cards.setCardStake(card().id, "5");
  backend.refuse(load());
  const rid = load();
  // The stake is still "5", so only the changed list of events shows that the answer is outdated.
  betslip.picks.add(selectionOf(4));
  backend.answer(rid, { details: { amount: 100 } });
  expect([card().stake, betslip.placement.isLoadingMax(card().id)]).toEqual(["5", false]);
});

test("a stake that the player types meanwhile stays", () => {
  const rid = load();
  betslip.cards.setCardStake(card().id, "5");
  backend.answer(rid, { details: { amount: 900 } });
  expect(card().stake).toBe("5");
});
