import type { Page } from "playwright-core";

interface TraceEvent {
  readonly name: string;
  readonly pid: number;
  readonly tid: number;
  /** When it began, and how long the thread was at it, in microseconds. */
  readonly ts: number;
  readonly tdur?: number;
}

const collections = ["MinorGC", "MajorGC"];

/**
 * What keeps a page busy for more than 50 ms. Time in which other programs had the processor doesn't
 * count, nor the browser's own collection of waste, which no page can avoid. A browser runs one at a time.
 */
export class TaskTrace {
  private constructor(private readonly page: Page) {}

  static async start(page: Page): Promise<TaskTrace> {
    const categories = ["devtools.timeline", "disabled-by-default-devtools.timeline", "v8"];
    await page.context().browser()?.startTracing(page, { categories });
    // Tells which of the browser's many threads is the page's.
    await page.evaluate(() => console.timeStamp("watched"));
    return new TaskTrace(page);
  }

  /** The long tasks since the start, in milliseconds. */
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
