/*
 * Mounts a view that uses the autoplay hook, first with the screen reader reported off and then
 * on, and counts how often the mocked `every` is asked for a timer.
 */
import { afterEach, expect, jest, test } from "@jest/globals";
import { cleanup, render } from "@testing-library/react-native/pure";
import { View } from "react-native";
import { useScreenReader } from "@/core/platform/useScreenReader";
import { every } from "@/core/time/timers";
import { useAutoplay } from "./useAutoplay";

jest.mock("@/core/platform/useScreenReader", () => ({ useScreenReader: jest.fn() }));
jest.mock("@/core/time/timers", () => ({ every: jest.fn() }));

afterEach(cleanup);

const ignore = () => undefined;
const Cards = () => <View {...useAutoplay(5000, ignore, ignore)} />;

test("autoplay pauses while a screen reader is on", async () => {
  const clocks = [];
  for (const isReadOut of [false, true]) {
    jest.mocked(useScreenReader).mockReturnValue(isReadOut);
    await render(<Cards />);
    // `splice(0)` also empties the record of calls, so the second pass doesn't count the first
    // one's timer.
    clocks.push(jest.mocked(every).mock.calls.splice(0).length);
  }
  expect(clocks).toEqual([1, 0]);
});
