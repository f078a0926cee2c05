import { vi } from "vitest";

/** For tests of lists: the document has no layout, so here is a screen of 800 with rows of 50. */
export function mockLayout() {
  vi.spyOn(HTMLElement.prototype, "clientWidth", "get").mockReturnValue(400);
  vi.spyOn(HTMLElement.prototype, "clientHeight", "get").mockImplementation(function (
    this: HTMLElement,
  ) {
    return this.style.position === "absolute" ? 50 : 800;
  });
}
