/*
 * Checks that the hint about a missing accumulator bonus disappears while the card uses bonus
 * money, and is there when it doesn't.
 */
import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { parseSportBonusRules } from "@/features/rewards/SportBonusRule";
import { FakeBackend } from "~tests/FakeBackend";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { selectionOf } from "~tests/selectionOf";
import { CouponNotices } from "./CouponNotices";

test("a bet that uses another bonus is promised none for more outcomes", () => {
  const betslip = openBetslip(new FakeBackend());
  enterBetslip(betslip, { balance: 100, bonus_money: 20 });
  // The bonus starts at three selections and the test adds one, so there is something missing to
  // hint at.
  const rule = { DudType: 1, AmountPercent: 10, MinimumSelections: 3, MaximumSelections: 5 };
  const sportBonusRules = parseSportBonusRules([rule], "");
  betslip.money.followBonuses({ sportBonusRules }, { boostedByGame: new Map() });
  betslip.picks.add(selectionOf(1));
  renderWith([betslip], <CouponNotices />);
  // The card is looked up again on each call, so its current id is used. `queryByText` gives null
  // for a missing text, where `getByText` would throw.
  const isPromised = (usesBonusMoney: boolean) => {
    const [card] = betslip.cards.list;
    act(() => betslip.cards.setSwitcher(card!.id, "bonusMoneySwitcher", usesBonusMoney));
    return screen.queryByText("COUPON.MULTIPLE_BONUS_NOTIFICATION_CUSTOM") !== null;
  };
  expect([isPromised(true), isPromised(false)]).toEqual([false, true]);
  betslip.dispose();
});
