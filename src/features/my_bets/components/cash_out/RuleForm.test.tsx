/*
 * Types into the form as a player would, taps the button that creates the rule, and compares what
 * the backend was sent. The first table covers the limits of both amounts, the second test a bet
 * without an offer. The last test calls ruleBounds directly, to check that the limits follow the
 * currency's smallest amount.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { readDudRecord } from "@/core/bets/readDudRecord";
import { FakeBackend } from "~tests/FakeBackend";
import { holdBitcoin } from "~tests/holdBitcoin";
import { placedBet } from "~tests/placedBet";
import { renderWith } from "~tests/renderWith";
import { AutoCashOutController } from "../../cash_out/AutoCashOutController";
import { ruleBounds } from "../../cash_out/ruleBounds";
import { RuleForm } from "./RuleForm";

// An offer of 10 and a win of 50 leave 10.01 to 49.99 for the minimum, so both ends are tried
// along with the first value outside each. The part may be from 0.01 up to the minimum itself.
// Rows without a rule expect that nothing is sent.
test.each<[minimum: string, part: string | undefined, rule?: JsonObject]>([
  ["10", undefined],
  ["10.01", undefined, { min_amount: 10.01 }],
  ["49.99", undefined, { min_amount: 49.99 }],
  ["50", undefined],
  ["", undefined],
  ["20", ""],
  ["20", "0"],
  ["20", "0.01", { min_amount: 20, partial_amount: 0.01 }],
  ["20", "20", { min_amount: 20, partial_amount: 20 }],
  ["20", "20.01"],
  // With a minimum below the offer, the bet would be sold at once.
  ["9 after 20", "5"],
])("with an offer of 10 and a win of 50, a rule for %j and the part %j", (typed, part, rule) => {
  const backend = new FakeBackend();
  const reload = vi.fn();
  const rules = new AutoCashOutController(backend, { reload });
  const bet = readDudRecord(placedBet(7, { cash_out: 10, possible_win: 50 }));
  renderWith([rules], <RuleForm bet={bet} />);
  const type = (name: string, value: string) =>
    fireEvent.change(screen.getByLabelText(`AUTO_CASHOUT.${name}`), { target: { value } });
  // "9 after 20" splits into a final 9 and an earlier 20. Other rows have one piece, and the
  // earlier value falls back to it.
  const [minimum = "", before = minimum] = typed.split(" after ");
  type("FULL_CASHOUT", before);
  // The checkbox comes after a first minimum, because the form opens that section only while the
  // minimum is valid. Lowering the minimum afterwards shows that a valid part can't make up for
  // it.
  if (part !== undefined) {
    fireEvent.click(screen.getByRole("checkbox"));
    type("PARTIAL_CASHOUT_HINT", part);
  }
  type("FULL_CASHOUT", minimum);
  fireEvent.click(screen.getByText("AUTO_CASHOUT.CREATE_RULE"));
  const sent = rule ? [{ command: "set_dud_auto_cashout", params: { dud_id: 7, ...rule } }] : [];
  expect(backend.takeSent()).toMatchObject(sent);
  act(() => backend.refuse("SET_DUD_AUTO_CASHOUT"));
  // The refused command must still reload the bets once; if nothing was sent, there must be no
  // reload.
  expect(reload).toHaveBeenCalledTimes(sent.length);
  rules.dispose();
});

test.each(["20", "0"])(
  "without an offer, no rule can be set at %s, and the form says why",
  (text) => {
    const backend = new FakeBackend();
    const rules = new AutoCashOutController(backend, { reload() {} });
    renderWith([rules], <RuleForm bet={readDudRecord(placedBet(7, { possible_win: 50 }))} />);
    fireEvent.change(screen.getByLabelText("AUTO_CASHOUT.FULL_CASHOUT"), {
      target: { value: text },
    });
    // Throws unless exactly one element has this text, so the reason must neither be missing nor
    // appear twice.
    screen.getByText("COUPON.CASH_OUT.NO_OFFER");
    fireEvent.click(screen.getByText("AUTO_CASHOUT.CREATE_RULE"));
    expect(backend.takeSent()).toEqual([]);
    rules.dispose();
  },
);

test("in a coin, a rule may lie closer to the offer, and to the win", () => {
  // Has to come before the bounds are computed, since they depend on the currency held.
  holdBitcoin();
  const bet = readDudRecord(placedBet(7, { cash_out: 0.01, possible_win: 0.02 }));
  const { minimum, maximum } = ruleBounds(bet);
  // The smallest step is 0.00000001 here: 0.01 plus one step, and 0.02 minus one step.
  expect([`${minimum}`, `${maximum}`]).toEqual(["0.01000001", "0.01999999"]);
});
