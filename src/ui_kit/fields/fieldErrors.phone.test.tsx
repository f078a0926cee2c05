/*
 * Checks that errors are spoken when they appear, and not before. `announce` is replaced by a mock
 * that records the texts.
 */
import { afterEach, expect, jest, test } from "@jest/globals";
import { cleanup, render, screen } from "@testing-library/react-native/pure";
import { announce } from "@/core/platform/announce";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { FieldBounds } from "./FieldBounds";
import { FieldError } from "./FieldError";

jest.mock("@/core/platform/announce", () => ({ announce: jest.fn() }));
const said = jest.mocked(announce);

afterEach(cleanup);

test("who can't see that a field is wrong hears it", async () => {
  // One flag breaks both at once, so a single rerender covers the error line and the bound.
  const form = (isBroken: boolean) => (
    <>
      <FieldError text={isBroken ? "Too short" : undefined} />
      <FieldBounds minimum={{ text: "Min. 10", isBroken }} />
    </>
  );
  await render(form(false));
  expect(said).not.toHaveBeenCalled();
  await screen.rerender(form(true));
  // Android announces the error line by itself, as a live region.
  const expected = runningPlatform === "ios" ? ["Too short", "Min. 10"] : ["Min. 10"];
  // The order counts too: the effect of the error line runs before that of the bounds, its later
  // sibling.
  expect(said.mock.calls.flat()).toEqual(expected);
});
