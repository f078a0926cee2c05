/*
 * Renders a minimal overlay and checks what the hook does when it mounts.
 */
import { afterEach, expect, jest, test } from "@jest/globals";
import { cleanup, render } from "@testing-library/react-native/pure";
import { AccessibilityInfo, Keyboard, View } from "react-native";
import { useModalFocus } from "./useModalFocus";

// The "pure" entry point doesn't unmount by itself after a test.
afterEach(cleanup);

const Modal = () => <View ref={useModalFocus()} accessible />;

test("an overlay gets the screen reader's focus, and closes the keyboard", async () => {
  const dismiss = jest.spyOn(Keyboard, "dismiss");
  // Replaced, not just observed, so that no event goes to the native side.
  const tell = jest.spyOn(AccessibilityInfo, "sendAccessibilityEvent").mockReturnValue(undefined);
  await render(<Modal />);
  expect(dismiss).toHaveBeenCalledTimes(1);
  expect(tell).toHaveBeenCalledWith(expect.anything(), "focus");
});
