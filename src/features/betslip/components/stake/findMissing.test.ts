/*
 * Drives a slip through stakes, logins and an edited bet, and checks which key findMissing answers
 * with. Each test starts with one selection on the slip. read() takes the slip's state anew at
 * each call, so a test can change the slip and ask again.
 */
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../../BetslipController";
import { findMissing } from "./findMissing";

let player: FakePlayer;
let betslip: BetslipController;

beforeEach(() => {
  player = new FakePlayer();
  betslip = openBetslip(new FakeBackend(), { balance: 250.5 }, player);
  betslip.picks.add(selectionOf(1));
});

afterEach(() => betslip.dispose());

const read = () => {
  const { cards, context, edited } = betslip;
  const { list, problem } = cards;
  const { isLoggedIn } = context;
  return findMissing({ cards: list, problem, isLoggedIn, edited: edited.state })?.key;
};

test("a stake, until something is typed: then its field says what is wrong", () => {
  expect(read()).toBe("COUPON.THERE_ARE_NO_VALID_BETS_TO_PLACE");
  // "0." is no finished stake, but it isn't empty either, and one touched field is enough to
  // silence the general text.
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, "0.");
  expect(read()).toBeUndefined();
});

test("what isn't said elsewhere: a login, stakes that are too much together, a bet that is changed", () => {
  betslip.picks.add(selectionOf(2, { gameId: 1 }));
  // 200 alone is within the balance of 250.5, 400 for both is not.
  for (const { id } of betslip.cards.list) betslip.cards.setCardStake(id, "200");
  expect(read()).toBe("COUPON.NOT_ENOUGH_USER_BALANCE");
  enterBetslip(betslip);
  expect(read()).toBe("COUPON.ERROR.SIGN_ON_FOR_DUD");
  enterBetslip(betslip, { balance: 250 });
  betslip.takeOut([2]);
  betslip.edited.begin({ dudId: 1, cashOutAmount: new Decimal(5), eventIds: [1] });
  expect(read()).toBe("EDIT_DUD_WARNING");
  // findMissing looks at the cash-out before anything else, so this key replaces the warning.
  player.update({ cashOuts: { 1: null } });
  expect(read()).toBe("EDIT_DUD_NOT_AVAILABLE");
});
