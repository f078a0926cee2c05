import { readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { outsideServices } from "./outsideServices";

test("whatever a browser asks its own host for gets the sandbox's address", () => {
  const notes = readFileSync(".env", "utf8").replace(/\n# ?/g, " ");
  const asked = [...notes.matchAll(/the browser asks the host[^\n]*\n(\w+_URL)=/g)];
  const settings = asked.map(([, setting]) => setting);
  expect(settings.length).toBeGreaterThan(5);
  expect(Object.keys(outsideServices(() => ""))).toEqual(expect.arrayContaining(settings));
});
