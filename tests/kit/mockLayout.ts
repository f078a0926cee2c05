import { vi } from "vitest";

/**
 * Mocks the layout for tests of lists, since the test's document has none: a screen of 800 with rows of
 * 50.
 */
export function mockLayout() {
  vi.spyOn(HTMLElement.prototype, "clientWidth", "get").mockReturnValue(400);
  vi.spyOn(HTMLElement.prototype, "clientHeight", "get").mockImplementation(function (
    this: HTMLElement,
  ) {
    return this.style.position === "absolute" ? 50 : 800;
  });
}
