/*
 * Renders a game with two outcomes, one of them broken, and checks that the note stands beside the
 * broken one.
 */
import { screen } from "@testing-library/react";
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { selectionOf } from "~tests/selectionOf";
import { MatchRow } from "./MatchRow";

test("of the outcomes with one price, the one that takes no bets is marked", () => {
  const betslip = openBetslip(new FakeBackend());
  // Sets the combined price for events 1 and 2 of game 9 by hand, so the test needs no backend
  // answer.
  betslip.builder.matches = new Map([[9, { odds: new Decimal(3), eventIds: [1, 2] }]]);
  betslip.picks.add(selectionOf(1, { gameId: 9, name: "Reds" }));
  betslip.picks.add(selectionOf(2, { gameId: 9, name: "Over", broken: true }));
  renderWith([betslip], <MatchRow cardId={betslip.cards.list[0]!.id} gameId={9} />);
  const note = screen.getByText("COUPON.BROKEN_EVENT_TEXT");
  // `getByText` throws unless there is exactly one note, so "Reds" can't have one too. The note's
  // parent is the text column of its leg.
  expect(note.parentElement?.textContent).toContain("Over");
  betslip.dispose();
});
