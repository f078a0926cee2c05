import { startScript } from "../processes";
import type { Check, Outcome } from "./Check";
import { readTestReport } from "./readTestReport";

/**
 * Runs a check without a limit on its time, since machines differ. It's killed after a long time without
 * output.
 */
export async function runCheck(check: Check, longestSilence: number): Promise<Outcome> {
  const start = performance.now();
  const colors = process.stdout.isTTY ? { FORCE_COLOR: "1" } : { NO_COLOR: "1" };
  const child = startScript(check.script, check.options, { ...colors, ...check.settings });
  let output = "";
  const stop = () => {
    output += `\nStopped: it has said nothing for ${longestSilence / 60_000} minutes.`;
    child.kill("SIGKILL");
  };
  let silence = setTimeout(stop, longestSilence);
  for (const stream of [child.stdout, child.stderr]) {
    stream.setEncoding("utf8").on("data", (text) => {
      output += text;
      clearTimeout(silence);
      silence = setTimeout(stop, longestSilence);
    });
  }
  const code = await new Promise<number | null>((resolve) => child.once("close", resolve));
  clearTimeout(silence);
  const tests = readResults(check, code);
  return {
    passed: tests.passed,
    // A tool can fail without a failed test: it didn't start, or an error came after the last test.
    failed: code === 0 || tests.failed.length > 0 ? tests.failed : [check.name],
    output,
    seconds: (performance.now() - start) / 1000,
  };
}

function readResults({ name, report }: Check, code: number | null) {
  if (report === undefined) return { passed: code === 0 ? 1 : 0, failed: [] };
  return readTestReport(report) ?? { passed: 0, failed: [name] };
}
