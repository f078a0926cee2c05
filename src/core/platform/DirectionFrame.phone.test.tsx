/*
 * Renders `DirectionFrame` over a preference store that can't be written, and checks that its
 * children appear without a restart.
 */
import { expect, jest, test } from "@jest/globals";
import { cleanup, render } from "@testing-library/react-native/pure";
import { reloadAppAsync } from "expo";
import { Text } from "react-native";
import { DirectionFrame } from "./DirectionFrame";
import { preferenceStore } from "./preferenceStore";

jest.mock("expo", () => ({
  ...jest.requireActual<object>("expo"),
  reloadAppAsync: jest.fn(),
}));

test("a full phone shows the app in the direction it has, and doesn't restart it for ever", async () => {
  // `save` catches this and returns false, so the effect ends before `forceRTL` and the restart.
  jest.spyOn(preferenceStore, "set").mockImplementation(() => {
    throw new Error("No space left");
  });
  const { getByText } = await render(
    <DirectionFrame isRightToLeft>
      <Text>Home</Text>
    </DirectionFrame>,
  );
  getByText("Home");
  expect(reloadAppAsync).not.toHaveBeenCalled();
  await cleanup();
});
