import type { Page } from "playwright-core";

interface TraceEvent {
  readonly name: string;
  readonly pid: number;
  readonly tid: number;
  /** Start of the task, and its CPU time, in microseconds. */
  readonly ts: number;
  readonly tdur?: number;
}

const collections = ["MinorGC", "MajorGC"];

/**
 * Finds long tasks: those that block the main thread for more than 50 ms. Counts only CPU time, so that
 * other programs don't matter, and leaves out garbage collection. Only one trace per browser can run at
 * a time.
 */
export class TaskTrace {
  private constructor(private readonly page: Page) {}

  static async start(page: Page): Promise<TaskTrace> {
    const categories = ["devtools.timeline", "disabled-by-default-devtools.timeline", "v8"];
    await page.context().browser()?.startTracing(page, { categories });
    // Marks the page's thread in the trace.
    await page.evaluate(() => console.timeStamp("watched"));
    return new TaskTrace(page);
  }

  /** Returns the CPU time of each long task since the start, in ms. */
  async stop(): Promise<readonly number[]> {
    const trace = (await this.page.context().browser()?.stopTracing())?.toString() ?? "";
    const { traceEvents }: { traceEvents: readonly TraceEvent[] } = JSON.parse(trace);
    const mark = traceEvents.find(({ name }) => name === "TimeStamp");
    if (!mark) throw new Error("The browser's trace doesn't tell which page it's of");
    const own = traceEvents.filter(({ pid, tid }) => pid === mark.pid && tid === mark.tid);
    const waste = own.filter(({ name }) => collections.includes(name));
    return own
      .filter(({ name, tdur = 0 }) => name === "RunTask" && tdur > 50_000)
      .map((task) => workOf(task) - sumOfThoseIn(task, waste))
      .filter((work) => work > 50);
  }
}

const workOf = ({ tdur = 0 }: TraceEvent) => tdur / 1000;

const sumOfThoseIn = (task: TraceEvent, events: readonly TraceEvent[]) => {
  const end = task.ts + (task.tdur ?? 0);
  return events
    .filter(({ ts }) => ts >= task.ts && ts < end)
    .reduce((sum, event) => sum + workOf(event), 0);
};
