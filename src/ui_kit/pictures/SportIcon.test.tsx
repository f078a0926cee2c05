/*
 * Checks which icon a sport gets by comparing the drawn SVG paths: sport 1 has an entry in the
 * mocked brand icons, while sport 4 has none.
 */
import { render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { sportValues } from "@/core/brand/sportValues";
import { SportIcon } from "./SportIcon";

test("a brand's own icon takes the place of ours; a sport without one keeps it", () => {
  const own = { width: 10, height: 10, paths: ["M1 1H9V9Z"] };
  // Mocks the getter, so the result doesn't depend on the configured brand.
  const icons = vi.spyOn(sportValues, "sportIcons", "get").mockReturnValue({ 1: own });
  const pathsOf = (sportId: number) =>
    [...render(<SportIcon sportId={sportId} />).container.querySelectorAll("path")].map((path) =>
      path.getAttribute("d"),
    );
  expect(pathsOf(1)).toEqual(own.paths);
  expect(pathsOf(4)).not.toEqual(own.paths);
  icons.mockRestore();
});
