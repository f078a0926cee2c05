/*
 * Plays whole sequences on the betslip against a fake backend: outcomes are picked, stakes entered
 * and bets placed, then the test reads which orders went out, which alerts appeared and what the
 * cards hold. Most cases are about things that overlap, such as a late answer, a change of tab or
 * of player, or two cards that share one bonus. Backend and betslip are made anew before each
 * test, and the betslip is disposed of after it.
 */
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import appConfig from "../../../assets/config/config_1.0.0.json";
import type { BetslipController } from "./BetslipController";

let backend: FakeBackend;
let betslip: BetslipController;
/**
 * Taking the orders also removes them, so each call sees just those sent since the last one. Any
 * other command sent by then is dropped as well.
 */
const bets = () => backend.takeSent().filter(({ command }) => command === "create_bets");
const tab = (name: string) =>
  betslip.cards.selectTab(betslip.cards.tabState.items.find((item) => item.tab === name)!);
const alerts = () => alertQueue.alerts.map(({ title }) => title);

beforeEach(() => {
  setSiteConfigJson(appConfig as any);
  backend = new FakeBackend();
  setCurrentUserId("1");
  betslip = openBetslip(backend);
});
afterEach(() => betslip.dispose());

// An order without an answer stays in doubt even after a different bet has been accepted: placing
// the first bet again must ask the player instead of sending it.
test("P6 a doubt is forgotten by another bet", () => {
  betslip.picks.add(selectionOf(1));
  betslip.picks.add(selectionOf(2));
  tab("singleTab");
  const [a, b] = betslip.cards.list;
  betslip.cards.setCardStake(a!.id, "5");
  betslip.placement.placeBets(betslip.cards.list);
  expect(bets().length).toBe(1);
  // No answer is given to the first order, so by now the player has been told that its outcome is
  // unknown.
  vi.advanceTimersByTime(31_000);
  expect(alerts()).toEqual(["COUPON.DOUBT.TITLE"]);
  // Emptied so that the last check sees only alerts raised after this point.
  alertQueue.reset();
  betslip.cards.setCardStake(a!.id, "");
  betslip.cards.setCardStake(b!.id, "5");
  betslip.placement.placeBets(betslip.cards.list);
  // The first order was already taken above, so this is the one for outcome 2.
  const [second] = bets();
  backend.answer(second!.rid!, { Data: [{ dud_id: 1, events: [{ selection_id: 2 }] }] });
  alertQueue.reset();
  betslip.cards.setCardStake(b!.id, "");
  betslip.cards.setCardStake(a!.id, "5");
  betslip.placement.placeBets(betslip.cards.list);
  // Nothing may go out before the player has answered: a second order could place the same bet
  // twice.
  expect([bets().length, alerts()]).toEqual([0, ["COUPON.DOUBT.QUESTION"]]);
});

// The answer arrives while nobody is logged in. When the same player returns and places the same
// bet, it must still be asked about, not sent.
test("P7 logout between", () => {
  betslip.picks.add(selectionOf(1));
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, "5");
  betslip.placement.placeBets(betslip.cards.list);
  const [first] = bets();
  setCurrentUserId("");
  enterBetslip(betslip);
  backend.answer(first!.rid!, { Data: [{ dud_id: 1, events: [{ selection_id: 1 }] }] });
  setCurrentUserId("1");
  enterBetslip(betslip, { balance: 245.5 });
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, "5");
  betslip.placement.placeBets(betslip.cards.list);
  expect([bets().length, alerts()]).toEqual([0, ["COUPON.DOUBT.QUESTION"]]);
});

// The accepted bet clears the stake of the card it was placed from, not that of the card now on
// screen: the single keeps its 3 and the multiple loses its 5.
test("P2 the tab is changed while the bet is placed", () => {
  betslip.picks.add(selectionOf(1));
  betslip.picks.add(selectionOf(2));
  tab("singleTab");
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, "3");
  tab("multipleTab");
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, "5");
  betslip.placement.placeBets(betslip.cards.list);
  tab("singleTab");
  backend.answer("CREATE_BETS", {
    Data: [{ dud_id: 1, events: [{ selection_id: 1 }, { selection_id: 2 }] }],
  });
  alertQueue.reset();
  const single = betslip.cards.list[0]!.stake;
  tab("multipleTab");
  expect([single, betslip.cards.list[0]!.stake]).toEqual(["3", ""]);
});

// Outcomes 1 and 2 of game 9 form one built card. Picking outcome 3 must not cost that card its
// stake of 5.
test("P1 a built card keeps its stake when another game's outcome is picked", () => {
  betslip.picks.add(selectionOf(1, { gameId: 9 }));
  betslip.picks.add(selectionOf(2, { gameId: 9 }));
  betslip.builder.matches = new Map([[9, { odds: new Decimal(3), eventIds: [1, 2] }]]);
  (betslip.builder as any).notify();
  tab("singleTab");
  const built = betslip.cards.list.find(({ type }) => type === "dudBuilder")!;
  betslip.cards.setCardStake(built.id, "5");
  betslip.picks.add(selectionOf(3));
  tab("singleTab");
  expect(betslip.cards.list.find(({ type }) => type === "dudBuilder")?.stake).toBe("5");
});

// Both cards choose the same free bet, and no stake is entered. The order must hold a single bet,
// since the bonus can be spent once.
test("P3 one free bet serves for one card", () => {
  enterBetslip(betslip, { balance: 100, sport_bonus: 30, is_bonus_allowed: true });
  betslip.picks.add(selectionOf(1));
  betslip.picks.add(selectionOf(2));
  tab("singleTab");
  const item = {
    id: 501,
    switcher: "freeDudSwitcher",
    amount: new Decimal(10),
    maxPayout: new Decimal(0),
    dudTypes: [],
    expirationDate: 0,
  } as const;
  for (const { id } of betslip.cards.list) {
    betslip.cards.offerBonuses(id, [item]);
    betslip.cards.chooseBonus(id, item);
  }
  betslip.placement.placeBets(betslip.cards.list);
  expect((bets()[0]?.params?.bets as any[]).map((bet) => bet.ClientBonusId)).toEqual([501]);
});

// Either stake of 20 fits into the sport bonus of 30, but not both: the first leaves 10, so the
// second isn't paid from it. The slip reports no problem with this.
test("P5 bonus shared", () => {
  enterBetslip(betslip, { balance: 100, sport_bonus: 30 });
  betslip.picks.add(selectionOf(1));
  betslip.picks.add(selectionOf(2));
  tab("singleTab");
  for (const { id } of betslip.cards.list) betslip.cards.setCardStake(id, "20");
  expect(betslip.cards.problem).toBeUndefined();
  betslip.placement.placeBets(betslip.cards.list);
  expect((bets()[0]?.params?.bets as any[]).map((bet) => bet.IsBonusMoney)).toEqual([true, false]);
});
void defaultPartnerConfig;
void setPartnerConfig;
void toastQueue;
// Requests made for one player are answered after another has logged in. The request ids used here
// hold the card's id but not the player's, so they alone can't tell whose answer it is.
test("P8 the former player's free bets and maximum", () => {
  enterBetslip(betslip, { balance: 100, is_bonus_allowed: true });
  betslip.picks.add(selectionOf(1));
  vi.advanceTimersByTime(400);
  const [card] = betslip.cards.list;
  betslip.placement.loadMaxStake(card!.id);
  setCurrentUserId("");
  enterBetslip(betslip);
  setCurrentUserId("2");
  enterBetslip(betslip, { balance: 5000, is_bonus_allowed: true });
  vi.advanceTimersByTime(400);
  console.warn(backend.takeSent().map(({ rid }) => rid));
  backend.answer(`GET_BONUSES_FOR_DUD_ITEM${card!.id}`, {
    details: [{ id: 9, amount: 10, expiration_date: 1 }],
  });
  backend.answer(`GET_MAX_DUD${card!.id}`, { details: { amount: 77 } });
  const now = betslip.cards.list[0]!;
  // Neither the maximum of 77 may end up as the stake, nor bonus 9 among the choices of a switch.
  expect([
    now.stake,
    now.switchers.flatMap(({ child }) => child?.selections.map(({ id }) => id) ?? []),
  ]).toEqual(["", []]);
});
