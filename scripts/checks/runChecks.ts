/*
 * Works through a queue of checks with several workers, each taking the next check when its last
 * one has ended. An outcome is printed as one line at once and kept in a map, from which the final
 * report shows the output of failed checks and the totals. The returned number counts failed
 * tests, so one check can add several.
 */
import { availableParallelism, totalmem } from "node:os";
import type { Check, Outcome } from "./Check";
import { runCheck } from "./runCheck";

/** Runs the checks in parallel, as many as the machine can take, and returns the number of failures. */
export async function runChecks(
  checks: readonly Check[],
  longestSilence = 10 * 60_000,
): Promise<number> {
  // Copied because the workers empty the queue, and the caller's list must stay whole.
  const waiting = [...checks];
  const outcomes = new Map<Check, Outcome>();
  async function work() {
    for (let check = waiting.shift(); check; check = waiting.shift()) {
      const outcome = await runCheck(check, longestSilence);
      outcomes.set(check, outcome);
      console.log(describe(check, outcome));
    }
  }
  // A slow check uses two cores and up to two gigabytes.
  const places = Math.min(availableParallelism() / 2, totalmem() / 3e9);
  // With 8 cores and 16e9 bytes, the smaller of 4 and 5.3 gives 4 workers. A small machine may get
  // 0 by rounding down, hence the minimum of 1.
  await Promise.all(Array.from({ length: Math.max(1, Math.floor(places)) }, work));
  return report(outcomes);
}

function describe({ name }: Check, { passed, failed, seconds }: Outcome) {
  // Leaves out the count for a single result, where the mark already says it all.
  const count = passed + failed.length > 1 ? `${passed} of ${passed + failed.length} passed, ` : "";
  return `${failed.length ? "✗" : "✓"} ${name} (${count}${seconds.toFixed(1)} s)`;
}

function report(outcomes: ReadonlyMap<Check, Outcome>): number {
  const failures = [...outcomes].filter(([, outcome]) => outcome.failed.length > 0);
  for (const [check, outcome] of failures) {
    console.log(`\n──── ${check.name} ────\n${outcome.output.trim()}`);
  }
  if (failures.length) console.log("\nFailed:");
  for (const [check, outcome] of failures) {
    for (const name of outcome.failed) {
      console.log(name === check.name ? `  ${name}` : `  ${check.name}: ${name}`);
    }
  }
  const all = [...outcomes.values()];
  const failed = all.reduce((sum, outcome) => sum + outcome.failed.length, 0);
  console.log(
    `\n${all.reduce((sum, outcome) => sum + outcome.passed, 0)} passed, ${failed} failed`,
  );
  return failed;
}
