import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test } from "vitest";
import { partnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { FakeBackend } from "~tests/FakeBackend";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../../BetslipController";
import { findMissing } from "./findMissing";

let betslip: BetslipController;

beforeEach(() => {
  setCurrentCurrency("EUR");
  setPartnerConfig({ ...partnerConfig(), minDudStakes: { EUR: new Decimal(5) } });
  betslip = openBetslip(new FakeBackend());
  betslip.picks.add(selectionOf(1));
});

afterEach(() => betslip.dispose());

const read = () => {
  const { cards, context, edited } = betslip;
  const { list, problem } = cards;
  const { isLoggedIn } = context;
  return findMissing({ cards: list, problem, isLoggedIn, edited: edited.state })?.key;
};

const noStake = "COUPON.THERE_ARE_NO_VALID_BETS_TO_PLACE";

test.each([
  ["", noStake],
  ["0.", noStake],
  // Whoever types 50 is at 5 first.
  ["4", noStake],
  ["5", undefined],
  // The field says it.
  ["500", undefined],
])("with a stake of %j the button says %s", (stake, text) => {
  betslip.cards.setCardStake(betslip.cards.list[0]!.id, stake);
  expect(read()).toBe(text);
});

test("what isn't said elsewhere: a login, stakes that are too much together, a bet that is changed", () => {
  betslip.picks.add(selectionOf(2, { gameId: 1 }));
  for (const { id } of betslip.cards.list) betslip.cards.setCardStake(id, "200");
  expect(read()).toBe("COUPON.NOT_ENOUGH_USER_BALANCE");
  enterBetslip(betslip);
  expect(read()).toBe("COUPON.ERROR.SIGN_ON_FOR_DUD");
  enterBetslip(betslip, { balance: 250 });
  betslip.takeOut([2]);
  betslip.edited.begin({ dudId: 1, cashOutAmount: new Decimal(5), eventIds: [1] });
  expect(read()).toBe("EDIT_DUD_WARNING");
});
