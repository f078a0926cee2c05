/*
 * Tests the list, the selection hook and the confirm button together on a small page, as a player
 * would use them: by typing, tapping and reading the rows. Timers are moved by hand, because a
 * search takes effect only after a delay.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { SelectConfirmButton } from "../buttons/SelectConfirmButton";
import { SelectList } from "./SelectList";
import { useSelection } from "./useSelection";

const usual = ["All", "Ashford", "Bashkir", "Corvo"];

interface Props {
  readonly items?: readonly string[];
  readonly isMultiple?: boolean;
  readonly onConfirm?: () => void;
}

/**
 * One `selection` is shared by the list, the confirm button and the reset button, so a tap in one
 * shows in the others.
 */
function Page({ items = usual, isMultiple = false, onConfirm = () => undefined }: Props) {
  const selection = useSelection({ items, isMultiple });
  return (
    <>
      <SelectList selection={selection} searchTextOf={String} />
      <SelectConfirmButton selection={selection} needsChoice onConfirm={onConfirm} />
      {selection.canReset && <button onClick={selection.reset}>Reset</button>}
    </>
  );
}

const shown = (role: "radio" | "checkbox") =>
  screen.getAllByRole(role).map((row) => row.textContent);

/**
 * Works only with `isMultiple`, where the rows are checkboxes. The result is in page order, not in
 * the order of taps.
 */
const chosen = () =>
  screen.getAllByRole("checkbox", { checked: true }).map((row) => row.textContent);

const tap = (role: string, name: string) => fireEvent.click(screen.getByRole(role, { name }));

test("a search shows what contains the text, once the player has stopped typing", () => {
  render(<Page />);
  const search = screen.getByRole("textbox");
  // Each change comes 900 ms after the one before, so 2700 ms pass in total, but never enough
  // after a single change to start the search.
  for (const value of ["a", "as", "ASH"]) {
    fireEvent.change(search, { target: { value } });
    act(() => vi.advanceTimersByTime(900));
  }
  expect(shown("radio")).toEqual(usual);
  // Now 1300 ms have passed since the last change. "ASH" matches in any case and also inside a
  // word, as in "Bashkir".
  act(() => vi.advanceTimersByTime(400));
  expect(shown("radio")).toEqual(["Ashford", "Bashkir"]);

  fireEvent.change(search, { target: { value: "x" } });
  // Clears the field while the search for "x" is still waiting. No item contains "x", so the full
  // list shows that this search no longer applies.
  tap("button", "FIELDS.CLEAR");
  act(() => vi.runAllTimers());
  expect(shown("radio")).toEqual(usual);
});

// The typed text differs by a dotted capital, by an accent and a space at the end, and by a mark
// on an Arabic letter.
test.each([
  ["ital", "İtalya"],
  ["cote ", "Côte d’Ivoire"],
  ["المانيا", "ألمانيا"],
])("%j finds %s: few keyboards write names as they are printed", (value, name) => {
  const countries = ["İtalya", "Côte d’Ivoire", "ألمانيا"];
  render(<Page items={countries} />);
  fireEvent.change(screen.getByRole("textbox"), { target: { value } });
  act(() => vi.runAllTimers());
  expect(shown("radio")).toEqual([name]);
});

test("several items can be chosen, given back and reset", () => {
  render(<Page isMultiple />);
  // "Corvo" is tapped twice and so ends up unselected.
  for (const name of ["Corvo", "Ashford", "Corvo", "Bashkir"]) tap("checkbox", name);
  expect(chosen()).toEqual(["Ashford", "Bashkir"]);
  tap("button", "Reset");
  // "All" was unchecked by the other choices and is checked again after a reset.
  expect(chosen()).toEqual(["All"]);
  expect(screen.queryByText("Reset")).toBeNull();
});

test("a choice that is needed can't be confirmed before it is made", () => {
  const onConfirm = vi.fn();
  render(<Page onConfirm={onConfirm} />);
  tap("button", "COUPON.CONFIRM_BUTTON");
  expect(onConfirm).not.toHaveBeenCalled();
  tap("radio", "Corvo");
  tap("button", "COUPON.CONFIRM_BUTTON");
  // A single call after two taps on the button: the first one, without a choice, did nothing.
  expect(onConfirm).toHaveBeenCalledOnce();
});
