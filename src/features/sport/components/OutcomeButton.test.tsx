import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { readEventModel } from "@/core/sport/EventModel";
import { ControllerSourceProvider } from "@/core/state/ControllerSource";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { OutcomeButton } from "./OutcomeButton";

test.each([
  ["price", 5],
  // Rows are used again, and the lines of a live market move.
  ["outcome", 6],
])("a tap means the %s that the finger came down on, not the one that it left", (_, laterId) => {
  const betslip = openBetslip(new FakeBackend());
  const place = { gameId: 3, marketId: 4, marketOrder: 0 };
  const draw = (price: number, eventId: number) => (
    <OutcomeButton
      event={readEventModel({ price }, eventId, place)}
      name="Draw"
      isLocked={false}
      source="favorite"
    />
  );
  const view = renderWith([betslip], draw(2, 5));
  const button = screen.getByRole("button");
  fireEvent.mouseDown(button);
  // Until then it may be the beginning of a swipe.
  act(() => vi.advanceTimersByTime(60));
  const find = () => betslip as never;
  view.rerender(
    <ControllerSourceProvider value={{ find, create: find }}>
      {draw(1.5, laterId)}
    </ControllerSourceProvider>,
  );
  fireEvent.mouseUp(button);
  fireEvent.click(button);
  const picked = betslip.selections.map(({ eventId, price, source }) => [
    eventId,
    price?.toNumber(),
    source,
  ]);
  expect(picked).toEqual([[5, 2, "favorite"]]);
  act(() => vi.advanceTimersByTime(1000));
  view.unmount();
  betslip.dispose();
});
