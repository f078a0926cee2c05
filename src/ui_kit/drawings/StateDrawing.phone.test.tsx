import { readFileSync } from "node:fs";
import { afterEach, expect, jest, test } from "@jest/globals";
import { RiveRuntime } from "@rive-app/react-native";
import { cleanup, render, screen, waitFor } from "@testing-library/react-native/pure";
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

afterEach(cleanup);

const shown = () => JSON.stringify(screen.toJSON()).match(/RNSVGSvgView|RiveView/g);

test("a drawing stays until its animation plays, and where none can", async () => {
  const start = jest.mocked(RiveRuntime.initialize).mockRejectedValueOnce(new Error("no memory"));
  const { unmount } = await render(<StateDrawing name="plug" />);
  await waitFor(() => expect(start).toHaveBeenCalledTimes(1));
  expect(shown()).toEqual(["RNSVGSvgView"]);
  await unmount();

  await render(<StateDrawing name="plug" />);
  await waitFor(() => expect(shown()).toEqual(["RiveView"]));
});
