/*
 * Compares the drawing for a code without a flag with the globe's own, once the flags are loaded.
 */
import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { CountryFlag } from "./CountryFlag";

test("a region that has no flag shows the globe", async () => {
  const { container } = render(
    ["XC", "earth"].map((code) => <CountryFlag key={code} code={code} />),
  );
  await act(() => vi.dynamicImportSettled());
  const [flag, globe] = [...container.querySelectorAll("svg")].map(({ innerHTML }) => innerHTML);
  // Without this, two equally empty drawings would pass too.
  expect(globe).toContain("path");
  expect(flag).toBe(globe);
});
