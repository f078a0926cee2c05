/*
 * Checks that a slow answer about one bet can't pass for the rule of the bet opened after it.
 */
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { AutoCashOutController } from "./AutoCashOutController";

test("a late answer doesn't show the rule of another bet", () => {
  const backend = new FakeBackend();
  const rules = new AutoCashOutController(backend, { reload() {} });
  const read = () => [rules.rule.status, rules.rule.value?.minAmount?.toNumber()];
  rules.getAutoCashOut(1);
  rules.resetAutoCashOut();
  rules.getAutoCashOut(2);
  // Bet 1's answer arrives while bet 2 is loading, so its minimum of 10 must be dropped.
  backend.answer("GET_DUD_AUTO_CASHOUT", { details: { MinAmount: 10 } });
  expect(read()).toEqual(["loading", undefined]);
  backend.answer("GET_DUD_AUTO_CASHOUT_2", { details: { MinAmount: 20 } });
  expect(read()).toEqual(["loaded", 20]);
  rules.dispose();
});
