/*
 * Feeds the hook made-up positions and a scroll event, then checks which offset it scrolls to when
 * the form's layout changes.
 */
import { afterEach, expect, jest, test } from "@jest/globals";
import { cleanup, fireEvent, render, screen } from "@testing-library/react-native/pure";
import { ScrollView, TextInput } from "react-native";
import { useKeyboardAwareScroll } from "./useKeyboardAwareScroll";

afterEach(cleanup);

const Form = () => <ScrollView {...useKeyboardAwareScroll()} testID="form" />;

type Measured = (x: number, y: number, width: number, height: number) => void;
/**
 * Calls back at once, so the hook's nested measuring is done before the layout event returns. The
 * cast lets it stand for both a field and the form.
 */
const standingAt = (top: number, height: number) =>
  ({ measureInWindow: (told: Measured) => told(0, top, 390, height) }) as never;

// The second field ends at 500 and wants 96 more, but the form ends at 500 too: 96 are hidden, so
// it scrolls from 100 to 196. The first needs only 236.
test.each([
  ["in sight", 100, undefined],
  ["hidden by the keyboard, as is what stands below it", 460, 196],
])("a field %s", async (_, fieldTop, scrolled) => {
  const { prototype } = ScrollView;
  // On the screen, the form reaches from 48 to 500.
  jest.spyOn(prototype, "getNativeScrollRef").mockReturnValue(standingAt(48, 452));
  const scrollTo = jest.spyOn(prototype, "scrollTo").mockReturnValue(undefined);
  jest.spyOn(TextInput.State, "currentlyFocusedInput").mockReturnValue(standingAt(fieldTop, 40));
  await render(<Form />);
  const form = screen.getByTestId("form");
  // Has to come before the layout event: `scrollTo` takes an absolute offset, so the hook adds the
  // way to the last one it heard of.
  await fireEvent(form, "scroll", { nativeEvent: { contentOffset: { y: 100 } } });
  await fireEvent(form, "layout");
  expect(scrollTo.mock.calls).toEqual(scrolled === undefined ? [] : [[{ y: scrolled }]]);
});
