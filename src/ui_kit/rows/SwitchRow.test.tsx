/*
 * Guards against double toggling in `SwitchRow`, where the switch and the info icon lie inside a
 * row that is tappable itself.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { SwitchRow } from "./SwitchRow";

test("a tap on the words switches once, as one on the switch does; the explanation switches nothing", () => {
  const onChanged = vi.fn();
  render(<SwitchRow title="News" info="By e-mail" isOn={false} onChanged={onChanged} />);
  fireEvent.click(screen.getByText("News"));
  // Two entries here would mean that one tap was handled twice.
  expect(onChanged.mock.calls).toEqual([[true]]);
  fireEvent.click(screen.getByRole("switch"));
  expect(onChanged).toHaveBeenCalledTimes(2);
  fireEvent.click(screen.getByRole("button"));
  expect(onChanged).toHaveBeenCalledTimes(2);
});
