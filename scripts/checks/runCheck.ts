import { startScript } from "../processes";
import type { Check, Outcome } from "./Check";
import { readTestReport } from "./readTestReport";

/** A check that hangs must not hold up a build machine for hours. */
const longest = 10 * 60_000;

export async function runCheck(check: Check): Promise<Outcome> {
  const start = performance.now();
  const colors = process.stdout.isTTY ? { FORCE_COLOR: "1" } : { NO_COLOR: "1" };
  const child = startScript(check.script, check.options, { ...colors, ...check.settings });
  let output = "";
  for (const stream of [child.stdout, child.stderr]) {
    stream.setEncoding("utf8").on("data", (text) => {
      output += text;
    });
  }
  const timer = setTimeout(() => {
    output += `\nStopped after ${longest / 60_000} minutes.`;
    child.kill("SIGKILL");
  }, longest);
  const code = await new Promise<number | null>((resolve) => child.once("close", resolve));
  clearTimeout(timer);
  const tests = readResults(check, code);
  return {
    passed: tests.passed,
    // A tool can fail without a failed test: it didn't start, or an error came after the last one.
    failed: code === 0 || tests.failed.length > 0 ? tests.failed : [check.name],
    output,
    seconds: (performance.now() - start) / 1000,
  };
}

function readResults({ name, report }: Check, code: number | null) {
  if (report === undefined) return { passed: code === 0 ? 1 : 0, failed: [] };
  return readTestReport(report) ?? { passed: 0, failed: [name] };
}
