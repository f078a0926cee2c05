/*
 * Runs real child processes from small scripts in a temporary folder, and checks both the number
 * that comes back and the printed summary. Each test gets a new folder and an empty list of lines,
 * which a replaced console.log fills.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { runChecks } from "./runChecks";

let folder: string;
let printed: string[];

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), "checks-"));
  printed = [];
  vi.spyOn(console, "log").mockImplementation((line) => printed.push(line));
});

afterEach(() => {
  vi.restoreAllMocks();
  rmSync(folder, { recursive: true });
});

/**
 * Writes the script to a file and describes it as a check. With test results, the report is
 * written in advance, so the script itself only decides the exit code.
 */
function check(name: string, script: string, testResults?: object[]) {
  const path = join(folder, `${name}.cjs`);
  writeFileSync(path, script);
  const report = join(folder, `${name}.json`);
  if (testResults) writeFileSync(report, JSON.stringify({ testResults }));
  return { name, script: path, options: [], ...(testResults && { report }) };
}

const passed = { fullName: "adds", status: "passed" };

test("counts tests and tools, and ends with what failed", async () => {
  const failures = await runChecks([
    check("types", 'console.log("line 7 is wrong"); process.exitCode = 2'),
    check("lint", ""),
    check("tests", "process.exitCode = 1", [
      { status: "failed", assertionResults: [passed, { fullName: "divides", status: "failed" }] },
      { name: "unreadable.test.ts", status: "failed", assertionResults: [] },
    ]),
    check("late error", "process.exitCode = 1", [{ status: "passed", assertionResults: [passed] }]),
  ]);
  // One each for "types", "divides", the file without results and "late error", whose only test
  // passed although the process ended with code 1. The 3 passed are "lint" and "adds" twice.
  expect(failures).toBe(4);
  const lines = printed.join("\n").split("\n");
  expect(lines).toContain("line 7 is wrong");
  // Sorted because the checks run in parallel and may finish in any order.
  expect(
    lines
      .slice(lines.indexOf("Failed:") + 1)
      .filter(Boolean)
      .sort(),
  ).toEqual([
    "  late error",
    "  tests: divides",
    "  tests: unreadable.test.ts",
    "  types",
    "3 passed, 4 failed",
  ]);
  expect(lines.at(-1)).toBe("3 passed, 4 failed");
});

test("counts a test runner that never wrote its report as failed", async () => {
  const crashed = { ...check("tests", "process.exitCode = 1"), report: join(folder, "none.json") };
  expect(await runChecks([crashed])).toBe(1);
  // Even exit code 0 counts as a failure if the promised report is absent.
  expect(await runChecks([{ ...crashed, script: check("silent", "").script }])).toBe(1);
});

// The inner process inherits the output pipes and keeps them open, so the check would never count
// as closed if only the outer process were killed.
test("kills a check that hangs, with its child processes", async () => {
  const script = `
    const part = ["-e", "setInterval(() => {}, 1000)"];
    require("node:child_process").spawn(process.execPath, part, { stdio: "inherit" });
    setInterval(() => {}, 1000);
  `;
  expect(await runChecks([check("hangs", script)], 500)).toBe(1);
});
