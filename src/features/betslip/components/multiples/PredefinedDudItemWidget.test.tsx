/*
 * Runs a multiple from the backend's answers to the drawn widget, then pushes a new price and
 * checks which prices can be read.
 */
import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { useController } from "@/core/state/useController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { PredefinedMultiplesController } from "../../multiples/PredefinedMultiplesController";
import { PredefinedDudItemWidget } from "./PredefinedDudItemWidget";

/**
 * Reads the card from the controller on each change, as the widget itself takes it as a prop.
 * Draws nothing while there is no visible multiple.
 */
function FirstMultiple() {
  const [card] = useController(
    PredefinedMultiplesController,
    ({ predefinedMultiplesVisible }) => predefinedMultiplesVisible,
  );
  return card && <PredefinedDudItemWidget card={card} />;
}

test("an outcome whose price moves shows the old price and the new one", () => {
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  const multiples = new PredefinedMultiplesController(backend);
  const dispose = multiples.watch();
  // The ids match the tree below: selection 1 is the event with id 1, in the game with id 1.
  const details = [{ Id: "a", Selections: [{ SelectionId: 1, MatchId: 1 }] }];
  backend.answer("GET_PREDEFINED_MULTIPLES", { details });
  // Builds the same nested tree for any price, so the two versions differ in nothing else.
  const treeOf = (price: number) => {
    const game = { 1: { id: 1, market: { 4: { id: 4, event: { 1: { name: "Draw", price } } } } } };
    return { sport: { 1: { id: 1, competition: { 2: { id: 2, game } } } } };
  };
  // The `subid` given here is the one the later push uses to reach the same subscription.
  backend.answer("1", { subid: "s", data: treeOf(3.25) });
  renderWith([betslip, multiples, new IncognitoController()], <FirstMultiple />);
  act(() => backend.push("s", treeOf(2.75)));
  // Matches both 3.25 and 2.75 and keeps the order on the page: the old and the new price of the
  // outcome, then the total, which equals the new price for a single outcome.
  const prices = screen.getAllByText(/^[23]\.\d5$/).map(({ textContent }) => textContent);
  expect(prices).toEqual(["3.25", "2.75", "2.75"]);
  dispose();
  multiples.dispose();
  betslip.dispose();
});
