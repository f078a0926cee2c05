/*
 * Checks on a rendered page that the room below its content follows the keyboard. The test stubs
 * the measurement of native views, wraps a PageFooter in a KeyboardDockFrame, and then sends the
 * keyboard's show and hide events through DeviceEventEmitter. What it reads is the bottom padding
 * of the outermost view.
 */
import { afterEach, beforeEach, expect, jest, test } from "@jest/globals";
import { act, cleanup, render, screen } from "@testing-library/react-native/pure";
import { DeviceEventEmitter, StyleSheet, Text, View } from "react-native";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { KeyboardDockFrame } from "./KeyboardDock";
import { PageFooter } from "./PageFooter";

type Measure = (told: (x: number, y: number, width: number, height: number) => void) => void;
const methods = View.prototype as unknown as { measureInWindow: Measure };

/** The keyboard's events have other names on iOS than on Android. */
const events = {
  ios: { shown: "keyboardWillShow", hidden: "keyboardWillHide" },
  android: { shown: "keyboardDidShow", hidden: "keyboardDidHide" },
}[runningPlatform];

beforeEach(() => {
  // The callback gets a frame at the origin, 390 wide and 800 high. The expected padding rests on
  // this height: a keyboard whose top is at 500 covers 800 - 500 = 300.
  jest.spyOn(methods, "measureInWindow").mockImplementation((told) => told(0, 0, 390, 800));
});
afterEach(cleanup);

test("while the player types, the page ends where the keyboard begins", async () => {
  await render(
    <KeyboardDockFrame>
      <PageFooter>
        <Text>Next</Text>
      </PageFooter>
    </KeyboardDockFrame>,
  );
  const keyboard = { duration: 250, easing: "keyboard", endCoordinates: { screenY: 500 } };
  // A function, so that each check reads the style of the latest render.
  const room = () => StyleSheet.flatten(screen.root?.props.style).paddingBottom;
  await act(async () => DeviceEventEmitter.emit(events.shown, keyboard));
  expect(room()).toBe(300);
  await act(async () => DeviceEventEmitter.emit(events.hidden, keyboard));
  expect(room()).toBe(0);
});
