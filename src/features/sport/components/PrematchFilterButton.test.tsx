/*
 * Switches the time filter of a real menu and checks that the filter's button goes and comes back
 * with it.
 */
import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { PrematchSportsController } from "../lists/PrematchSportsController";
import { allTimes, highlights } from "../lists/PrematchTimeFilter";
import { SportFilterController } from "../lists/SportFilterController";
import { PrematchFilterButton } from "./PrematchFilterButton";

test("upcoming games can be filtered, highlights can't", () => {
  const filter = new SportFilterController();
  const { preferences } = new FakePhone();
  // The mode has to be "sport", the one under which the button looks up its menu.
  const menu = new PrematchSportsController("sport", new FakeBackend(), preferences, filter);
  menu.start();
  renderWith([filter, menu], <PrematchFilterButton />);
  // The empty place that stands in for the button has no role, so the query finds nothing there.
  const hasButton = () => screen.queryByRole("button") !== null;
  // The button is already mounted, so this also checks that it follows a later change.
  act(() => menu.selectTimeFilter(highlights));
  expect(hasButton()).toBe(false);
  act(() => menu.selectTimeFilter(allTimes));
  expect(hasButton()).toBe(true);
  menu.dispose();
});
