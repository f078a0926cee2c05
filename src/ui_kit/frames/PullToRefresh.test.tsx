/*
 * Drives PullToRefresh with touch events in a DOM, as the refreshControl of a real ScrollView. One
 * test follows the spinner through a background refresh, a pull and the end of the refresh; the
 * other checks which finger movements call onRefresh at all. Both depend on fake timers, which
 * they move on by hand to let animations end.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { ScrollView, Text } from "react-native";
import { expect, test, vi } from "vitest";
import { PullToRefresh } from "./PullToRefresh";

/**
 * Plays a whole gesture from the origin in two equal moves. At the end, touches is empty because
 * the finger has left the screen, while changedTouches still names it.
 */
function pull(target: HTMLElement, way: { readonly x: number; readonly y: number }) {
  const at = (clientX: number, clientY: number) => {
    const finger = { identifier: 0, clientX, clientY, target };
    return { touches: [finger], changedTouches: [finger] };
  };
  fireEvent.touchStart(target, at(0, 0));
  fireEvent.touchMove(target, at(way.x / 2, way.y / 2));
  fireEvent.touchMove(target, at(way.x, way.y));
  fireEvent.touchEnd(target, { ...at(way.x, way.y), touches: [] });
  act(() => vi.advanceTimersByTime(1000));
}

test("shows the spinner after a pull, not on background refreshes", () => {
  // A plain variable, not state: a change reaches the component only with the next rerender.
  let isRefreshing = true;
  const createList = () => (
    <ScrollView
      refreshControl={
        <PullToRefresh
          isRefreshing={isRefreshing}
          onRefresh={() => {
            isRefreshing = true;
            view.rerender(createList());
          }}
        />
      }
    >
      <Text>Bet</Text>
    </ScrollView>
  );
  const view = render(createList());
  const hasSpinner = () => {
    // The spinner stays mounted until the list has slid back, so the animation must end before the
    // look into the DOM.
    act(() => vi.advanceTimersByTime(1000));
    return view.container.querySelector("svg") !== null;
  };
  expect(hasSpinner()).toBe(false);
  isRefreshing = false;
  view.rerender(createList());
  pull(screen.getByText("Bet"), { x: 0, y: 150 });
  expect(hasSpinner()).toBe(true);
  isRefreshing = false;
  view.rerender(createList());
  expect(hasSpinner()).toBe(false);
  view.unmount();
});

// Each row holds a name, the finger's way, the list's scroll offset before the pull and the
// expected number of refreshes. Halved, 150 gives 75 and passes the resting offset of 48, while 40
// gives only 20. The way across goes 100 down, which would give 50, so its larger sideways part
// has to rule it out.
test.each([
  ["far down", { x: 0, y: 150 }, 0, 1],
  ["a little", { x: 0, y: 40 }, 0, 0],
  ["across", { x: 150, y: 100 }, 0, 0],
  ["in the middle of the list", { x: 0, y: 150 }, 30, 0],
])("a finger that pulls %s", (_, way, scrolled, times) => {
  const refresh = vi.fn();
  render(
    <ScrollView
      testID="list"
      refreshControl={<PullToRefresh isRefreshing={false} onRefresh={refresh} />}
    >
      <Text>Bet</Text>
    </ScrollView>,
  );
  screen.getByTestId("list").scrollTop = scrolled;
  pull(screen.getByText("Bet"), way);
  expect(refresh).toHaveBeenCalledTimes(times);
});
