/*
 * Covers what the odds buttons owe to the lists around them: few re-renders, arrows that outlast
 * the next push, taps that report the event, and labels that tell a raised price from its former
 * one. Prices are pushed by rendering again with new props, and time moves only through fake
 * timers.
 */
import { act, fireEvent, render } from "@testing-library/react";
import type { ReactNode } from "react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { setTexts } from "@/core/localization/translate";
import { CardOddsButton } from "./CardOddsButton";
import { MarketOddsButton } from "./MarketOddsButton";

/**
 * One function for all renders: a new one each time would change the props of every button.
 */
const doNothing = () => undefined;

test("only the button whose price changed re-renders", () => {
  const drawText = vi.spyOn(Text as unknown as { render: () => ReactNode }, "render");
  // The key is the price's first digit, so "2.15" and "2.20" belong to the same button, which is
  // updated and not mounted anew.
  const list = (prices: readonly string[]) =>
    prices.map((price, index) => (
      <CardOddsButton key={price[0]} eventId={index} name="1" price={price} onTap={doNothing} />
    ));
  const view = render(list(["1.50", "2.15", "3.30"]));
  const whole = drawText.mock.calls.length;
  view.rerender(list(["1.50", "2.20", "3.30"]));
  // Three like buttons draw equally many texts, so one of them accounts for a third of the first
  // render.
  expect(drawText.mock.calls.length - whole).toBe(whole / 3);
  drawText.mockRestore();
});

test("an arrow stays for 5 seconds, also after the next push, unless another replaces it", () => {
  const button = (price: string, move: 1 | -1 | 0, eventId = 1) => (
    <CardOddsButton eventId={eventId} name="X" price={price} move={move} />
  );
  const view = render(button("2.00", 0));
  const arrow = () => view.queryByTestId(/^PriceArrow/)?.dataset.testid ?? "none";
  expect(arrow()).toBe("none");

  view.rerender(button("2.10", 1));
  // The next push reports no move, yet the arrow has to stay.
  view.rerender(button("2.10", 0));
  act(() => vi.advanceTimersByTime(4900));
  expect(arrow()).toBe("PriceArrow_up");
  view.rerender(button("2.05", -1));
  // 9800 ms after the first arrow: its timer must not remove the second one, which is only 4900 ms
  // old.
  act(() => vi.advanceTimersByTime(4900));
  expect(arrow()).toBe("PriceArrow_down");
  act(() => vi.advanceTimersByTime(500));
  expect(arrow()).toBe("none");

  view.rerender(button("2.20", 1));
  // The same button now shows another event, as in a recycled row, so the arrow of the former one
  // has to go at once.
  view.rerender(button("7.00", 0, 2));
  expect(arrow()).toBe("none");
});

test("a tap tells which price it was; a locked one can't be tapped and shows no price", () => {
  const onTap = vi.fn();
  const view = render(<CardOddsButton eventId={7} name="1" price="2.15" onTap={onTap} />);
  fireEvent.click(view.getByRole("button"));
  // The handler gets the event's id and nothing else.
  expect(onTap.mock.calls).toEqual([[7]]);
  view.rerender(<CardOddsButton eventId={7} name="1" price="2.15" isLocked onTap={onTap} />);
  fireEvent.click(view.getByRole("button"));
  expect(onTap).toHaveBeenCalledTimes(1);
  expect(view.container.textContent).toBe("");
});

test.each([CardOddsButton, MarketOddsButton])(
  "whoever hears a raised price knows which one holds",
  (Button) => {
    setTexts({ ODDS: { RAISED_FROM: "{price}, not {former}" } });
    const price = { price: "1.85", formerPrice: "1.68", isBoosted: true };
    const view = render(<Button eventId={7} name="Kestrels" {...price} onTap={doNothing} />);
    // Throws if the former price isn't drawn as a text of its own.
    view.getByText("1.68");
    view.getByRole("button", { name: "Kestrels 1.85, not 1.68" });
  },
);
