/*
 * Drags a simulated finger across a view with the swipe handlers and compares the steps they
 * report.
 */
import { render } from "@testing-library/react";
import { View } from "react-native";
import { expect, test, vi } from "vitest";
import { dragFinger } from "~tests/dragFinger";
import { useTabSwipe } from "./useTabSwipe";

/**
 * Shared by all cases, since the hook needs a stable function; that's why each case clears it
 * first.
 */
const onSwiped = vi.fn();

const Tabs = () => <View {...useTabSwipe(onSwiped)} testID="tabs" />;

// 40 stays below the shortest swipe of 50. With 200 down, 100 aside isn't more than twice as far,
// so the drag is left to the list.
test.each([
  ["to the next tab", { aside: -150 }, [[1]]],
  ["to the one before", { aside: 150 }, [[-1]]],
  ["not far enough", { aside: -40 }, []],
  ["while scrolling", { aside: -100, down: 200 }, []],
])("a finger goes %s", (_, way, calls) => {
  onSwiped.mockClear();
  const view = render(<Tabs />);
  dragFinger(view.getByTestId("tabs"), way);
  expect(onSwiped.mock.calls).toEqual(calls);
  vi.runAllTimers();
});
