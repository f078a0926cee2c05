/*
 * Tests in a DOM which taps count, and what the shared `taps` record says about them. That record
 * outlives each test, but each mounted area has an identity of its own, so a tap from an earlier
 * test can't make the first tap of the next one rapid. The tests need Vitest's fake clock,
 * including `performance.now`: the pauses between taps exist only because it's advanced by hand.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { useLayoutEffect, useState } from "react";
import { expect, test, vi } from "vitest";
import { InlineLink } from "../text/InlineLink";
import { CustomButton } from "./CustomButton";
import { CustomTapArea } from "./CustomTapArea";
import { taps } from "./taps";

// Without rapid taps, the one at 900 is ignored and not recorded. The one at 1100 is therefore
// compared with the tap at 0, not with the one 200 ms before it, and counts.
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

test("who has answered an alert in between means the second tap", () => {
  const onTap = vi.fn();
  render(<CustomTapArea label="Place bet" allowsRapidTaps={false} onTap={onTap} />);
  render(<CustomTapArea label="Later" onTap={() => undefined} />);
  // No time passes here. The second "Place bet" counts because "Later" was the latest area by
  // then; the last one follows its own area and is ignored.
  for (const name of ["Place bet", "Later", "Place bet", "Place bet"]) {
    screen.getByRole("button", { name }).click();
  }
  expect(onTap).toHaveBeenCalledTimes(2);
});

// The first tap is at x = 50, so 60 is 10 away, within the limit of 20, and 160 is 110 away. The
// pauses fit a `tapGuardTime` above 200 and up to 600.
test.each([
  [true, "at once, where the finger was", 200, 60],
  [false, "later", 600, 60],
  [false, "elsewhere", 200, 160],
])("it's %s that who taps %s meant what lay there before", (isGhostTap, _, pause, x) => {
  const found: boolean[] = [];
  const tapAt = (pageX: number) => {
    // The constructor's options have no page coordinates, so they are set on the finished event.
    const click = new MouseEvent("click", { bubbles: true });
    fireEvent(screen.getByRole("button"), Object.assign(click, { pageX, pageY: 300 }));
  };
  const view = render(<CustomTapArea label="Game" onTap={() => undefined} />);
  tapAt(50);
  // The new key makes React mount a new area. With the same one, both taps would belong to one
  // area, which never makes a ghost tap.
  view.rerender(
    <CustomTapArea key="price" label="3.40" onTap={() => found.push(taps.isGhostTap)} />,
  );
  act(() => vi.advanceTimersByTime(pause));
  tapAt(x);
  expect(found).toEqual([isGhostTap]);
});

test("what a tap moves, as on a tab, hasn't moved by itself", async () => {
  const List = () => {
    const [rows, setRows] = useState(1);
    useLayoutEffect(() => {
      if (rows > 1) taps.noteMove();
    }, [rows]);
    return <CustomTapArea label="Totals" onTap={() => setRows(rows + 1)} />;
  };
  render(<List />);
  const before = taps.movedAt;
  act(() => vi.advanceTimersByTime(200));
  // The awaited `act` also lets the microtask run that ends the tap; only then does the direct
  // `noteMove` below count as a move by itself.
  await act(async () => screen.getByRole("button").click());
  expect(taps.movedAt).toBe(before);
  taps.noteMove();
  expect(taps.movedAt).toBe(performance.now());
});

// The button is found by its name even while loading, when the spinner has replaced the text: the
// name comes from the label.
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

// In the case "words", the link and the area around it share one handler, so a key press that
// reached both would count twice.
test.each(["row", "words"])("on a link, %s, Enter opens once and Space doesn't", (kind) => {
  const onTap = vi.fn();
  render(
    kind === "row" ? (
      <CustomTapArea role="link" onTap={onTap} />
    ) : (
      <CustomTapArea label="around it" onTap={onTap}>
        <InlineLink onPress={onTap}>Help</InlineLink>
      </CustomTapArea>
    ),
  );
  const link = screen.getByRole("link");
  for (const key of [" ", "Enter"]) {
    fireEvent.keyDown(link, { key });
    fireEvent.keyDown(link, { key, repeat: true });
    fireEvent.keyUp(link, { key });
  }
  // Lets delayed presses happen before the count is checked.
  act(() => vi.runOnlyPendingTimers());
  expect(onTap).toHaveBeenCalledOnce();
});
