/*
 * Checks when `StateDrawing` shows its SVG and when the Rive view, with a mocked library but the
 * real bytes of one animation. The first test lets real time pass; the second moves fake timers
 * and covers the page by hand, to look at each step of the handover.
 */
import { readFileSync } from "node:fs";
import { afterEach, expect, jest, test } from "@jest/globals";
import * as library from "@rive-app/react-native";
import { act, cleanup, render, screen, waitFor } from "@testing-library/react-native/pure";
import { RouteVisibilityProvider, ViewVisibility } from "@/core/navigation/ViewVisibility";
import { StateDrawing } from "./StateDrawing";

/**
 * Jest moves `jest.mock` above the other code and lets its factories use outer variables only if
 * their names begin with `mock`.
 */
const mockRead = async () => new Uint8Array(readFileSync("assets/rives/plug.riv"));

jest.mock("expo-asset", () => ({
  Asset: { fromModule: () => ({ downloadAsync: async () => ({ localUri: "file:///plug.riv" }) }) },
}));
jest.mock("expo-file-system", () => ({
  File: class {
    bytes = mockRead;
  },
}));

const { view } = library as unknown as { view: { pause: jest.Mock } };

// The `pure` entry of the testing library doesn't clean up by itself.
afterEach(cleanup);

/**
 * The pictures in the order of the tree, or null if there is none.
 */
const shown = () => JSON.stringify(screen.toJSON()).match(/RNSVGSvgView|RiveView/g);

test("a drawing stays until its animation plays, and where none can", async () => {
  // Fails once only, so the second render also proves that a failed start is tried again.
  const start = jest
    .mocked(library.RiveRuntime.initialize)
    .mockRejectedValueOnce(new Error("no memory"));
  const { unmount } = await render(<StateDrawing name="plug" />);
  await waitFor(() => expect(start).toHaveBeenCalledTimes(1));
  expect(shown()).toEqual(["RNSVGSvgView"]);
  await unmount();

  await render(<StateDrawing name="plug" />);
  await waitFor(() => expect(shown()).toEqual(["RiveView"]));
});

test("it stands there again on return to its page, and where its animation fails", async () => {
  jest.useFakeTimers();
  // The async variant lets the promises of the loading settle between the timers.
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const page = new ViewVisibility(true);
  await render(
    <RouteVisibilityProvider value={page}>
      <StateDrawing name="plug" />
    </RouteVisibilityProvider>,
  );
  // After 600 ms, the load delay of 500 is over and the player is there, but the SVG stays below
  // it until the player reports its first picture. By 1000 ms, only the animation is left.
  const watchStart = async () => {
    expect(shown()).toEqual(["RNSVGSvgView"]);
    await pass(600);
    expect(shown()).toEqual(["RNSVGSvgView", "RiveView"]);
    await pass(400);
    expect(shown()).toEqual(["RiveView"]);
  };
  await watchStart();
  await act(() => page.setShown(false));
  await act(() => page.setShown(true));
  await watchStart();
  await pass(5000);
  expect(view.pause).toHaveBeenCalledTimes(1);

  const [player] = screen.container.queryAll(({ type }) => type === "RiveView");
  await act(() => player?.props.onError({ message: "no state machine" }));
  // Time enough for another attempt, but a failed animation isn't loaded again while its page
  // stays uncovered.
  await pass(10_000);
  expect(shown()).toEqual(["RNSVGSvgView"]);
});
