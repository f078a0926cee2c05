import { act, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { CustomButton } from "./CustomButton";
import { CustomTapArea } from "./CustomTapArea";

test.each([
  [true, 3],
  [false, 2],
])(
  "with rapid taps allowed: %s, taps after 0, 900 and 1100 ms count %i times",
  (allowed, count) => {
    const onTap = vi.fn();
    render(<CustomTapArea label="Add" allowsRapidTaps={allowed} onTap={onTap} />);
    for (const pause of [0, 900, 200]) {
      act(() => vi.advanceTimersByTime(pause));
      screen.getByRole("button").click();
    }
    expect(onTap).toHaveBeenCalledTimes(count);
  },
);

test.each([
  [{}, 1],
  [{ isEnabled: false }, 0],
  [{ isLoading: true }, 0],
])("a button with %j is tapped %i times", (state, count) => {
  const onTap = vi.fn();
  render(<CustomButton style="primary" text="Place bet" onTap={onTap} {...state} />);
  screen.getByRole("button", { name: "Place bet" }).click();
  expect(onTap).toHaveBeenCalledTimes(count);
});
