/*
 * Checks which stakes the controller shows as the currency changes, and what becomes of edits. The
 * controller is real and its preferences come from a FakePhone. Currency, account state and
 * configuration are set globally, so each test sets the currency it needs before calling start.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { partnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { setIsAccountKnown } from "@/core/session/isAccountKnown";
import { FakePhone } from "~tests/FakePhone";
import { PredefinedStakesController } from "./PredefinedStakesController";

/**
 * Passing the same phone again acts like a restart of the app: a new controller with the old
 * preferences.
 */
function start(phone = new FakePhone()) {
  const stakes = new PredefinedStakesController(phone.preferences);
  stakes.followCurrency();
  return stakes;
}

/**
 * Three empty stakes join to ",,".
 */
const shown = ({ amounts }: PredefinedStakesController) => Object.values(amounts).join();

test("the first amounts are those of the player's currency, the saved ones stay", () => {
  const phone = new FakePhone();
  setCurrentCurrency("USD");
  const stakes = start(phone);
  expect(shown(stakes)).toBe("10,25,50");
  // Between a login and its profile, the currency is unknown.
  setIsAccountKnown(false);
  stakes.followCurrency();
  expect([shown(stakes), stakes.currency]).toEqual([",,", ""]);
  setIsAccountKnown();
  setCurrentCurrency("EUR");
  // The account is known again, but an expected player still means an unknown currency, so the EUR
  // amounts mustn't appear yet.
  stakes.followCurrency(true);
  expect(shown(stakes)).toBe(",,");
  stakes.followCurrency();
  expect(shown(stakes)).toBe("5,10,20");

  stakes.togglePredefinedStakesEditing();
  stakes.setPredefinedStake("secondValue", "12.");
  // The player's balance has changed, not their currency.
  stakes.followCurrency();
  // "12." is stored as "12", because saving writes the number that was read and not the typed
  // text.
  stakes.savePredefinedAmounts();
  expect([shown(stakes), stakes.isEditing]).toEqual(["5,12,20", false]);
  setCurrentCurrency("USD");
  // Stored stakes win over the defaults for USD, which would be 10, 25 and 50.
  expect(shown(start(phone))).toBe("5,12,20");
});

test.each([
  ["0.0001", "0.001,0.002,0.005"],
  ["0", ",,"],
])("where coins have no usual amounts, and the least stake is %s", (min, amounts) => {
  // BTC has no default stakes, so they're 10, 20 and 50 times the minimum: 0.0001 gives 0.001,
  // 0.002 and 0.005. A minimum of zero leaves them empty.
  setCurrentCurrency("BTC");
  setPartnerConfig({ ...partnerConfig(), minDudStakes: { BTC: new Decimal(min) } });
  expect(shown(start())).toBe(amounts);
});

test("edits that weren't saved are gone with the end of editing", () => {
  setCurrentCurrency("PLN");
  const stakes = start();
  stakes.togglePredefinedStakesEditing();
  stakes.setPredefinedStake("firstValue", "7");
  // The second toggle reads the stakes again; nothing was stored, so the PLN defaults return.
  stakes.togglePredefinedStakesEditing();
  expect(shown(stakes)).toBe("50,100,200");
});

test.each([
  ["", 0, false],
  ["0", 0, false],
  ["1.", 0, true],
  ["abc", 0, false],
  ["4", 5, false],
  ["5", 5, true],
])("a stake of %j where the least is %d: %s", (text, min, isValid) => {
  setCurrentCurrency("EUR");
  setPartnerConfig({ ...partnerConfig(), minDudStakes: { EUR: new Decimal(min) } });
  const stakes = start();
  // The first two stakes keep the EUR defaults 5 and 10, which are possible with either minimum,
  // so the result depends on this text alone.
  stakes.setPredefinedStake("thirdValue", text);
  expect(stakes.isValid).toBe(isValid);
});
