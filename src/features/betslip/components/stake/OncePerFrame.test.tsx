import { act, fireEvent, screen } from "@testing-library/react";
import { Profiler } from "react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { selectionOf } from "~tests/selectionOf";
import { BetslipController } from "../../BetslipController";
import { CardParameters } from "./CardParameters";
import { OncePerFrame } from "./OncePerFrame";

let betslip: BetslipController;

beforeEach(() => {
  betslip = openBetslip(new FakeBackend());
  betslip.picks.add(selectionOf(1, { price: 2 }));
});

afterEach(() => betslip.dispose());

function Card() {
  const { cards } = useController(BetslipController);
  return <CardParameters card={useNotifier(cards, ({ list }) => list[0]!)} />;
}

test("typed text is there at once, its win with the next frame, however much changes until then", () => {
  const onRender = vi.fn();
  const view = renderWith(
    [betslip],
    <OncePerFrame>
      <Profiler id="card" onRender={onRender}>
        <Card />
      </Profiler>
    </OncePerFrame>,
  );
  const field = screen.getByRole<HTMLInputElement>("textbox");
  fireEvent.change(field, { target: { value: "25" } });
  expect(field.value).toBe("25");
  onRender.mockClear();
  const { id } = betslip.cards.list[0]!;
  act(() => {
    for (const stake of ["2", "20", "200"]) betslip.cards.setCardStake(id, stake);
  });
  expect(screen.queryByText(/^400\.00/)).toBeNull();
  act(() => vi.advanceTimersToNextFrame());
  screen.getByText(/^400\.00/);
  expect(field.value).toBe("200");
  expect(onRender).toHaveBeenCalledTimes(1);

  // What was to come when the slip closed is nobody's any more.
  act(() => betslip.cards.setCardStake(id, "1"));
  view.unmount();
});
