/*
 * Counts notifications to show that values are compared by their fields, not as objects.
 */
import { expect, test, vi } from "vitest";
import { NavigationValues } from "./navigationValues";

test("listeners are notified of a new tab once, and not of an equal value", () => {
  const values = new NavigationValues();
  const listener = vi.fn();
  values.addListener(listener);
  values.setValue("casinoIndex", { index: 2 });
  values.setValue("casinoIndex", { index: 2 });
  // An unset value already reads as empty, so this notifies nobody.
  values.setValue("liveIndex");
  expect(listener).toHaveBeenCalledTimes(1);
  // A new id counts as a change despite the equal index, and so does clearing.
  values.setValue("casinoIndex", { index: 2, id: 4 });
  values.setValue("casinoIndex");
  expect(listener).toHaveBeenCalledTimes(3);
  expect(values.read("casinoIndex")).toBe(values.read("casinoIndex"));
});
