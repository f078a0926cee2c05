/*
 * Checks that an accessibility tap on a row's delete button runs that button's handler, and not
 * the one of the message in the same row.
 */
import { afterEach, expect, jest, test } from "@jest/globals";
import { cleanup, fireEvent, render, screen } from "@testing-library/react-native/pure";
import { SwipeToDelete } from "../rows/SwipeToDelete";
import { CustomTapArea } from "./CustomTapArea";

// The `pure` entry point doesn't unmount anything by itself.
afterEach(cleanup);

test("a screen reader's tap reaches its element, though a row covers it", async () => {
  const [onDelete, onOpen] = [jest.fn(), jest.fn()];
  await render(
    <SwipeToDelete id={1} label="Delete" onDelete={onDelete}>
      <CustomTapArea label="Message" onTap={onOpen} />
    </SwipeToDelete>,
  );
  await fireEvent(screen.getByRole("button", { name: "Delete" }), "accessibilityTap");
  expect([onDelete, onOpen].map((one) => one.mock.calls.length)).toEqual([1, 0]);
});
