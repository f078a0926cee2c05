/*
 * Renders the selections of a placed bet and counts the prices on the screen, to check that legs
 * of one built game are grouped.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { readDudRecord } from "@/core/bets/readDudRecord";
import { placedBet, placedEvent } from "~tests/placedBet";
import { renderWith } from "~tests/renderWith";
import { PlacedSelections } from "./PlacedSelections";

test("what was built of one game has one price, even if it was picked around another game", () => {
  // Game 6 stands between the two legs of game 5, so grouping only neighbours would show 3.50
  // twice.
  const built = { game_start_date: 1, dud_builder_match_id: 5, dud_builder_price: 3.5 };
  const events = [
    placedEvent(5, built),
    placedEvent(6, { game_start_date: 1 }),
    placedEvent(5, { ...built, selection_id: 51 }),
  ];
  const bet = readDudRecord(placedBet(1, { type: 2, events }));
  renderWith([], <PlacedSelections bet={bet} />);
  expect(screen.getAllByText("3.50")).toHaveLength(1);
});
