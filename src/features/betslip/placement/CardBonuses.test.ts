import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { createBonuses } from "~tests/createBonuses";
import { FakeBackend } from "~tests/FakeBackend";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { takeErrors } from "~tests/reportedErrors";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../BetslipController";
import { chosenBonusItem, findSwitcherState } from "../cards/switchers";

let backend: FakeBackend;
let betslip: BetslipController;

beforeEach(() => {
  setCurrentCurrency("EUR");
  backend = new FakeBackend();
  betslip = openBetslip(backend);
});

afterEach(() => betslip.dispose());

const pick = (...eventIds: readonly number[]) => {
  for (const eventId of eventIds) betslip.picks.add(selectionOf(eventId));
};

/** The requests sent after the throttling delay. */
function takeRequests() {
  vi.advanceTimersByTime(1000);
  const requests = backend.takeSent().filter(({ command }) => command.startsWith("get_freebets"));
  return requests.map(({ params }) => params);
}

const offer = (...details: readonly JsonObject[]) => {
  takeRequests();
  for (const { id } of betslip.cards.list) {
    backend.answer(`GET_BONUSES_FOR_DUD_ITEM${id}`, { details });
  }
};

const freeBets = () =>
  findSwitcherState(betslip.cards.list[0]!, "freeDudSwitcher")?.child?.selections ?? [];

test("bonuses are requested once for each valid bet, with or without a stake, whatever its prices do", () => {
  pick(1, 2);
  const [first] = betslip.selections;
  const event = (SelectionId: number) => ({ SelectionId, Coeficient: 2 });
  expect(takeRequests()).toEqual([
    { IsLive: false, Events: [event(1)], Type: 1 },
    { IsLive: false, Events: [event(2)], Type: 1 },
  ]);
  betslip.picks.acceptPrices([{ ...first!, newPrice: first!.price?.plus(1) }]);
  expect(takeRequests()).toEqual([]);
  betslip.picks.add(selectionOf(3, { broken: true }));
  expect(takeRequests()).toEqual([]);
});

test("bonuses aren't requested for players without a right to them, and again for the next player", () => {
  pick(1);
  expect(takeRequests()).toHaveLength(1);
  enterBetslip(betslip);
  enterBetslip(betslip, { is_bonus_allowed: false });
  expect(takeRequests()).toEqual([]);
  enterBetslip(betslip, {});
  expect(takeRequests()).toHaveLength(1);
});

test("after an account switch, bonuses are requested once the new profile has loaded", () => {
  pick(1);
  expect(takeRequests()).toHaveLength(1);
  setCurrentUserId("another account");
  const [first] = betslip.selections;
  betslip.picks.acceptPrices([{ ...first!, newPrice: first!.price?.plus(1) }]);
  expect(takeRequests()).toEqual([]);
  enterBetslip(betslip, {});
  expect(takeRequests()).toHaveLength(1);
});

test("free bets come smallest first, each with its limit, and unreadable ones are left out", () => {
  pick(1);
  const limits = [{ Currency: "USD", MaxAmount: 1 }, { Currency: "EUR", MaxPercent: 500 }, 7];
  offer(
    { id: 1, amount: 20, expiration_date: 5, freebet_max_payouts: [{ MaxAmount: "n/a" }] },
    { amount: 5 },
    { id: 2, amount: 10, expiration_date: 9, freebet_max_payouts: limits },
    { id: 3, amount: 10, expiration_date: 8, amount_percent: 15 },
  );
  expect(freeBets()).toMatchObject([
    { id: 3, limitText: undefined },
    { id: 2, limitText: { arguments: { value: "50.00\u00a0€" } } },
    { id: 1, limitText: undefined },
  ]);
  expect(takeErrors()).toHaveLength(3);
});

test("a free bet that was used is offered to no other bet", () => {
  pick(1, 2);
  offer({ id: 9, amount: 10 });
  const [used, other] = betslip.cards.list;
  const [item] = freeBets();
  betslip.cards.chooseBonus(used!.id, item!);
  betslip.placement.placeBets([betslip.cards.find(used!.id)!]);
  backend.answer("CREATE_BETS", { Data: [{ dud_id: 1, events: [{ selection_id: 1 }] }] });
  expect([betslip.cards.list.map(({ id }) => id), freeBets()]).toEqual([[other!.id], [item]]);
  offer();
  expect(freeBets()).toEqual([]);
});

/** What the player's account holds of one type of bonus. `hold` changes it. */
function openAccount(bonus_type: number) {
  const bonuses = createBonuses(backend);
  bonuses.addListener(() => betslip.placement.followBonuses(bonuses));
  const hold = (...items: readonly JsonObject[]) => {
    bonuses.sportBonuses.load();
    backend.answer("GET_SPORT_BOOKS", { bonuses: items.map(({ id }) => ({ id, bonus_type })) });
    offer(...items);
    return betslip.cards.list[0]!;
  };
  return { hold, dispose: () => bonuses.dispose() };
}

test("a free bet that's sold is gone from the cards, and the one chosen beside it stays", () => {
  const account = openAccount(6);
  const hold = (...ids: readonly number[]) => {
    const card = account.hold(...ids.map((id) => ({ id, amount: id })));
    return [freeBets().map(({ id }) => id), chosenBonusItem(card)?.id];
  };
  pick(1);
  hold(5, 10);
  betslip.cards.chooseBonus(betslip.cards.list[0]!.id, freeBets()[1]!);
  expect([hold(10), hold()]).toEqual([
    [[10], 10],
    [[], undefined],
  ]);
  account.dispose();
});

test("a free bet that has expired is gone once the backend has refused it", () => {
  pick(1);
  offer({ id: 5, amount: 10, expiration_date: Date.now() / 1000 + 60 });
  betslip.cards.chooseBonus(betslip.cards.list[0]!.id, freeBets()[0]!);
  vi.advanceTimersByTime(90_000);
  betslip.placement.placeBets(betslip.cards.list);
  backend.refuse("CREATE_BETS");
  offer();
  expect(freeBets()).toEqual([]);
});

test("a stake that was typed for a boost isn't bet without it", () => {
  const account = openAccount(9);
  const item = { id: 5, amount_percent: 20 };
  pick(1);
  const card = account.hold(item);
  const [boost] = findSwitcherState(card, "profitBoosterSwitcher")?.child?.selections ?? [];
  betslip.cards.chooseBonus(card.id, boost!);
  betslip.cards.setCardStake(card.id, "50");
  expect([account.hold(item).stake, account.hold().stake]).toEqual(["50", ""]);
  account.dispose();
});
