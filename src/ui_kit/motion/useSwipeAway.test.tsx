import { fireEvent, render } from "@testing-library/react";
import { Animated } from "react-native";
import { expect, test, vi } from "vitest";
import { useSwipeAway } from "./useSwipeAway";

const onAway = vi.fn();

function Sheet() {
  const { panHandlers } = useSwipeAway({
    axis: "y",
    outwards: 1,
    length: () => 300,
    canPullFrom: (y) => y < 68,
    onAway,
  });
  return <Animated.View {...panHandlers} testID="sheet" />;
}

/** A finger that comes down at `from` and goes `way` down and `aside` to the side, in so many ms. */
function drag(sheet: HTMLElement, from: number, way: number, aside: number, time: number) {
  const steps = 5;
  const at = (step: number) => ({
    pageX: (aside * step) / steps,
    pageY: from + (way * step) / steps,
    timeStamp: 1 + (time * step) / steps,
  });
  const fire = (type: string, step: number) => {
    const event = new MouseEvent(type, { bubbles: true, cancelable: true });
    for (const [name, value] of Object.entries(at(step)))
      Object.defineProperty(event, name, { value });
    fireEvent(sheet, event);
  };
  fire("mousedown", 0);
  for (let step = 1; step <= steps; step++) fire("mousemove", step);
  fire("mouseup", steps);
}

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
  drag(view.getByTestId("sheet"), from, way, aside, time);
  expect(onAway).toHaveBeenCalledTimes(isAway ? 1 : 0);
  vi.runAllTimers();
});
