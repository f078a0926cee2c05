/*
 * Fakes the two facts that isTyping combines, the open keyboard and the focused field, and checks
 * that neither is enough alone.
 */
import { expect, jest, test } from "@jest/globals";
import { Keyboard, TextInput } from "react-native";
import { isTyping } from "./isTyping";

test.each([
  ["types", true, true, true],
  ["has closed the keyboard, which leaves the focus", false, true, false],
  ["types into a web page, whose keyboard the app can't close", true, false, false],
])("whether the player types: who %s", (_, isVisible, isFocused, expected) => {
  jest.spyOn(Keyboard, "isVisible").mockReturnValue(isVisible);
  // Only the field's presence counts, so an empty object will do.
  const field = isFocused ? {} : null;
  jest.spyOn(TextInput.State, "currentlyFocusedInput").mockReturnValue(field as never);
  expect(isTyping()).toBe(expected);
});
