/*
 * Tests the filter sheet: when it can be applied or reset, what reaches the controller, and which
 * options disappear for received gifts. Each test starts from an unfiltered controller and a
 * freshly rendered sheet.
 */
import { fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { openMyBets } from "~tests/openMyBets";
import { renderWith } from "~tests/renderWith";
import type { MyBetsController } from "../MyBetsController";
import { MyBetsFilter } from "./MyBetsFilter";

/**
 * No texts are set here, so the elements are found by their text keys.
 */
const keyOf = (name: string) => `COUPON.MY_BETS_FILTER.${name}`;

let myBets: MyBetsController;
const close = vi.fn();

beforeEach(() => {
  // Comes before rendering because the sheet builds its result options while it renders.
  setSiteConfigJson({ features: { gift_my_dud: { enabled: true } } });
  myBets = openMyBets(new FakeBackend());
  renderWith([myBets], <MyBetsFilter name="MyBetsFilter" arguments={undefined} close={close} />);
});

afterEach(() => myBets.dispose());

const choose = (name: string) => fireEvent.click(screen.getByRole("radio", { name: keyOf(name) }));

/**
 * Returns null for a missing button instead of throwing, so that a test can check its absence.
 */
const findButton = (name: string) => screen.queryByRole("button", { name });
const findShow = () => findButton(keyOf("SHOW_BUTTON"));
const findReset = () => findButton("SELECT_PAGE.RESET_BUTTON");

test("there is something to show while it differs from what is shown", () => {
  const isReady = () => [
    findShow()?.getAttribute("aria-disabled") !== "true",
    findReset() !== null,
  ];
  expect(isReady()).toEqual([false, false]);
  choose("RESULT_WIN");
  choose("PERIOD24");
  expect(isReady()).toEqual([true, true]);
  // Going back to the default values by hand must count as no change, just as if nothing had been
  // touched.
  choose("RESULT_ALL");
  choose("PERIOD30D");
  expect(isReady()).toEqual([false, false]);
});

// "No. 0070" is reduced to its digits and keeps its leading zeros, since the number stays text.
test("what was chosen is applied at once, and only then", () => {
  choose("RESULT_LOST");
  fireEvent.change(screen.getByLabelText(keyOf("DUD_ID.TITLE")), {
    target: { value: "No. 0070" },
  });
  expect(myBets.filter).toBeUndefined();
  fireEvent.click(findShow()!);
  expect(myBets.filter).toMatchObject({ result: { outcome: 1 }, dudId: "0070" });
  expect(close).toHaveBeenCalled();
});

// The hidden number 70 stays in the draft and returns with its field, but it must not reach the
// applied filter.
test("gifts from others have no type, sport or number to choose by", () => {
  const findNumber = () => screen.queryByLabelText(keyOf("DUD_ID.TITLE"));
  fireEvent.change(findNumber()!, { target: { value: "70" } });
  choose("RECEIVED_GIFTS");
  expect(findNumber()).toBeNull();
  choose("RESULT_ALL");
  expect(findNumber()).toHaveProperty("value", "70");
  choose("RECEIVED_GIFTS");
  fireEvent.click(findShow()!);
  expect(myBets.filter?.dudId).toBeUndefined();
});
