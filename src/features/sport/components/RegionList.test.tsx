/*
 * Opens the list at a region in its middle and checks which rows are mounted right after the first
 * render, without advancing any time.
 */
import { screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { mockLayout } from "~tests/mockLayout";
import { renderWith } from "~tests/renderWith";
import { allClosed } from "../lists/Folding";
import { RegionList } from "./RegionList";

afterEach(() => void vi.restoreAllMocks());

/**
 * The least that the list needs from a menu: it can be listened to, and all its regions stay
 * closed.
 */
class Menu extends ChangeNotifier {
  readonly openRegions = allClosed;
  toggleRegion() {}
}

test("a list that opens at a region mounts the rows before it at once, to find its position", () => {
  const regions = ["Alder", "Birch", "Cedar", "Elder", "Fir"].map((name, index) => ({
    id: index + 1,
    name,
    alias: name,
    order: index,
    count: 1,
    competitions: [],
  }));
  const sport = { id: 1, name: "Football" };
  // Must come before the render, because the list measures itself to decide which rows to mount.
  mockLayout();
  renderWith(
    [],
    <RegionList
      menu={new Menu()}
      sport={sport}
      regions={regions}
      isEsport={false}
      firstRegionId={3}
    />,
  );
  // The pattern wants a capital and at least one small letter, which leaves out the counts and the
  // single initials. Region 3 has index 2, so rows 0 to 3 may mount at once, Cedar and Elder among
  // them.
  const names = screen.queryAllByText(/^[A-Z][a-z]+$/).map((name) => name.textContent);
  expect(names.slice(0, 2)).toEqual(["Cedar", "Elder"]);
});
