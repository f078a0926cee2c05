/*
 * Drags a sheet with a simulated finger and counts the calls of `onAway`. Each row gives the
 * starting height, the ways down and aside, the time in ms and whether the sheet goes.
 */
import { render } from "@testing-library/react";
import { Animated } from "react-native";
import { expect, test, vi } from "vitest";
import { dragFinger } from "~tests/dragFinger";
import { useSwipeAway } from "./useSwipeAway";

const onAway = vi.fn();

function Sheet() {
  const { panHandlers } = useSwipeAway({
    axis: "y",
    outwards: 1,
    // A slow drag has to pass a third of this, 100: 150 does, 80 doesn't.
    length: () => 300,
    canPullFrom: (y) => y < 68,
    onAway,
  });
  return <Animated.View {...panHandlers} testID="sheet" />;
}

// The quick drag covers 80 points in 100 ms, which is 0.8 per ms and above the limit of 0.5. The
// sideways one fails since 150 is less than twice 200.
test.each([
  ["far enough", 20, 150, 0, 3000, true],
  ["not far enough", 20, 80, 0, 3000, false],
  ["quickly", 20, 80, 0, 100, true],
  ["upwards", 20, -150, 0, 100, false],
  ["to the side", 20, 150, 200, 100, false],
  ["from the list below the header", 200, 150, 0, 100, false],
])("a sheet that is pulled %s", (_, from, way, aside, time, isAway) => {
  onAway.mockClear();
  const view = render(<Sheet />);
  dragFinger(view.getByTestId("sheet"), { from, down: way, aside, time });
  expect(onAway).toHaveBeenCalledTimes(isAway ? 1 : 0);
  vi.runAllTimers();
});
