/*
 * Changes the stake of a mounted card several times before letting the next frame run, and
 * compares the drawn win before and after it, along with the number of calculations.
 */
import { act, screen } from "@testing-library/react";
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { selectionOf } from "~tests/selectionOf";
import { createCard } from "../../cards/DudCard";
import * as money from "../../money/computeMoneyRows";
import { MoneyBlock } from "./MoneyBlock";

test("however often a bet changes within a frame, its win is counted once, for the next one", () => {
  const betslip = openBetslip(new FakeBackend());
  const card = createCard("single", [selectionOf(1, { price: 2 })]);
  const count = vi.spyOn(money, "computeMoneyRows");
  // Card puts its state setter here on every render, which lets the test change the stake from
  // outside the tree.
  let setStake = (_: string) => {};
  function Card() {
    const [stake, setStakeHere] = useState("1");
    setStake = setStakeHere;
    // The spread makes a new card object for each stake, so the memoised block sees a changed
    // prop.
    return <MoneyBlock card={{ ...card, stake }} />;
  }
  renderWith([betslip], <Card />);
  for (const stake of ["2", "25", "250"]) act(() => setStake(stake));
  expect(screen.getByText(/^2\.00/)).toBeDefined();
  act(() => vi.advanceTimersToNextFrame());
  // The last stake counts: 250 at a price of 2 gives 500.00.
  expect(screen.getByText(/^500\.00/)).toBeDefined();
  expect(count).toHaveBeenCalledTimes(2);
  betslip.dispose();
});
