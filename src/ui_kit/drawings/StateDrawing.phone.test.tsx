import { readFileSync } from "node:fs";
import { afterEach, expect, jest, test } from "@jest/globals";
import * as library from "@rive-app/react-native";
import { act, cleanup, render, screen, waitFor } from "@testing-library/react-native/pure";
import { RouteVisibilityProvider, ViewVisibility } from "@/core/navigation/ViewVisibility";
import { StateDrawing } from "./StateDrawing";

const mockRead = async () => new Uint8Array(readFileSync("assets/rives/plug.riv"));

jest.mock("expo-asset", () => ({
  Asset: { fromModule: () => ({ downloadAsync: async () => ({ localUri: "file:///plug.riv" }) }) },
}));
jest.mock("expo-file-system", () => ({
  File: class {
    bytes = mockRead;
  },
}));

const { view } = library as unknown as { view: Record<"play" | "pause", jest.Mock> };

afterEach(cleanup);

const shown = () => JSON.stringify(screen.toJSON()).match(/RNSVGSvgView|RiveView/g);

test("a drawing stays until its animation plays, and where none can", async () => {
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

test("it's drawn anew after another page has covered it, and is still again if that fails", async () => {
  jest.useFakeTimers();
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const page = new ViewVisibility(true);
  await render(
    <RouteVisibilityProvider value={page}>
      <StateDrawing name="plug" />
    </RouteVisibilityProvider>,
  );
  await pass(1000);
  expect(shown()).toContain("RiveView");
  await pass(10_000);
  expect(view.pause).toHaveBeenCalled();
  await act(() => page.setShown(false));
  view.play.mockClear();
  await act(() => page.setShown(true));
  expect(view.play).toHaveBeenCalled();

  const [player] = screen.container.queryAll(({ type }) => type === "RiveView");
  await act(() => player?.props.onError({ message: "no state machine" }));
  await pass(10_000);
  expect(shown()).toEqual(["RNSVGSvgView"]);
});
