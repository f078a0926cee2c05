/*
 * Loads four bets into the bet list's controller, marks one as being edited in the betslip's
 * controller, and renders the button for each ID in turn. The result per bet is a list of its
 * buttons, so that one comparison covers both which buttons exist and which can be tapped.
 */
import { screen } from "@testing-library/react";
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { openMyBets } from "~tests/openMyBets";
import { placedBet } from "~tests/placedBet";
import { renderWith } from "~tests/renderWith";
import { CashoutButton } from "./CashoutButton";

test("a bet can be sold while there's an offer and nobody changes it", () => {
  const backend = new FakeBackend();
  const controllers = [openMyBets(backend), openBetslip(backend)] as const;
  const [myBets, betslip] = controllers;
  const bets = [
    placedBet(1),
    placedBet(2, { cash_out: 5 }),
    placedBet(3, { cash_out: 5, auto_cash_out_amount: 8 }),
    placedBet(4, { is_custom_cashout_allowed: true }),
  ];
  myBets.reload();
  backend.answer("GET_DUD_HISTORY", { details: { bets } });
  betslip.edited.begin({ dudId: 2, cashOutAmount: new Decimal(5), eventIds: [] });
  // Unmounts before returning, since the buttons of one bet would otherwise still be on the screen
  // when the next is counted.
  const read = (dudId: number) => {
    const { unmount } = renderWith(controllers, <CashoutButton dudId={dudId} />);
    const buttons = screen.queryAllByRole<HTMLButtonElement>("button");
    const found = buttons.map(({ disabled }) => !disabled);
    unmount();
    return found;
  };
  // Bet 1 has no offer, so no button. Bet 2 is being edited, so its button is disabled. Bet 3 also
  // has a rule, which adds the second button. Bet 4 has no offer but allows a custom cash-out. ID
  // 5 isn't in the list.
  expect([1, 2, 3, 4, 5].map(read)).toEqual([[], [false], [true, true], [true], []]);
  for (const controller of controllers) controller.dispose();
});
