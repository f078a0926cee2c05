import { vi } from "vitest";

/**
 * Mocks the layout for tests of lists, since the tests' simulated browser has none: a screen 800 high,
 * with rows of 50.
 */
export function mockLayout() {
  vi.spyOn(HTMLElement.prototype, "clientWidth", "get").mockReturnValue(400);
  vi.spyOn(HTMLElement.prototype, "clientHeight", "get").mockImplementation(function (
    this: HTMLElement,
  ) {
    return this.style.position === "absolute" ? 50 : 800;
  });
}
