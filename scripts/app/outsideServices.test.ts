import { readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { outsideServices } from "./outsideServices";

test("every service that browsers request from the app's host is replaced by the sandbox", () => {
  // Joins comments that run over several lines, so that the pattern below finds its phrase even
  // where it was wrapped.
  const notes = readFileSync(".env", "utf8").replace(/\n# ?/g, " ");
  const asked = [...notes.matchAll(/the browser asks the host[^\n]*\n(\w+_URL)=/g)];
  const settings = asked.map(([, setting]) => setting);
  // Without this, a pattern that matches nothing would pass.
  expect(settings.length).toBeGreaterThan(5);
  expect(Object.keys(outsideServices(() => ""))).toEqual(expect.arrayContaining(settings));
});
