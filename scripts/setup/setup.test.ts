/*
 * Tests the two checks that come before a script runs: whether the installed packages match the
 * lock file, and whether Node.js is new enough. The first works on real files in a temporary
 * folder, made anew for each test.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeEach, expect, test } from "vitest";
import { isSupportedNode } from "./nodeVersion.mjs";
import { hasPackages } from "./packages.mjs";

let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), "packages-"));
  mkdirSync(join(folder, "node_modules"));
  const tool = { version: "1.2.0" };
  // Only this package may be missing, as it's optional; once installed, its version counts, too.
  const macOnly = { version: "2.0.0", optional: true };
  write("package-lock.json", { "": {}, "node_modules/tool": tool, "node_modules/mac": macOnly });
});

afterEach(() => rmSync(folder, { recursive: true }));

const write = (path: string, packages: object) =>
  writeFileSync(join(folder, path), JSON.stringify({ packages }));

test.each([
  { what: "an install that was broken off", installed: undefined, isComplete: false },
  { what: "a missing package", installed: {}, isComplete: false },
  { what: "an older version", installed: { tool: "1.1.0" }, isComplete: false },
  { what: "all but another system's package", installed: { tool: "1.2.0" }, isComplete: true },
  {
    what: "an older optional package",
    installed: { tool: "1.2.0", mac: "1.0.0" },
    isComplete: false,
  },
])("$what: complete is $isComplete", ({ installed, isComplete }) => {
  // Without `installed`, no hidden lock file exists, as after an interrupted install. An empty
  // object is truthy, so it does write one, with no packages.
  if (installed) {
    const entries = Object.entries(installed);
    const packages = entries.map(([name, version]) => [`node_modules/${name}`, { version }]);
    write("node_modules/.package-lock.json", Object.fromEntries(packages));
  }
  expect(hasPackages(folder)).toBe(isComplete);
});

test("accepts the Node.js versions in the range of package.json", () => {
  // 21.9.0 fails since the range has no minimum for 21, and it isn't above 24, the highest; 25.0.0
  // is. 24.2.0 has a minimum, but its minor version is below 3.
  const range = "^20.19.4 || ^22.13.0 || >=24.3.0";
  const versions = ["18.20.0", "20.19.3", "20.19.4", "20.20.0", "21.9.0", "22.12.9", "22.13.0"];
  const newer = ["23.11.0", "24.2.0", "24.3.0", "25.0.0"];
  const supported = [...versions, ...newer].filter((version) => isSupportedNode(version, range));
  expect(supported).toEqual(["20.19.4", "20.20.0", "22.13.0", "24.3.0", "25.0.0"]);
});
