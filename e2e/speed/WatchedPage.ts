import type { CDPSession, Page } from "playwright-core";
import { slowDown } from "./SpeedTools";
import { TaskTrace } from "./TaskTrace";

/** Measures the CPU time that a page needs on a slow processor, for example while it's scrolled. */
export class WatchedPage {
  /** CPU time of the main thread during each call of `watch`. */
  readonly work: number[] = [];
  /** All tasks of more than 50 ms during these calls, in ms. */
  private readonly longTasks: number[] = [];

  private constructor(
    readonly page: Page,
    private readonly devTools: CDPSession,
  ) {}

  static async open(page: Page): Promise<WatchedPage> {
    // Moves the mouse away: phones have none, and hover effects would add work.
    await page.mouse.move(-1, -1);
    const devTools = await slowDown(page);
    // Counts only CPU time, so that other programs don't matter.
    await devTools.send("Performance.setTimeDomain", { timeDomain: "threadTicks" });
    await devTools.send("Performance.enable");
    return new WatchedPage(page, devTools);
  }

  /** Scrolls down by `distance` in points, up if it's negative; `speed` in points per second. */
  scroll(distance: number, speed: number) {
    const gesture = { x: 195, y: 500, yDistance: -distance, speed };
    return this.watch(() => this.devTools.send("Input.synthesizeScrollGesture", gesture));
  }

  async watch(act: () => Promise<unknown>) {
    await this.page.bringToFront();
    const trace = await TaskTrace.start(this.page);
    const before = await this.readWork();
    await act();
    this.work.push((await this.readWork()) - before);
    this.longTasks.push(...(await trace.stop()));
  }

  describeLongTasks(): string {
    return `${this.longTasks.length}, the longest ${Math.round(Math.max(0, ...this.longTasks))} ms`;
  }

  /** Returns the heap's size after garbage collection. */
  async measureHeap(): Promise<number> {
    await this.devTools.send("HeapProfiler.collectGarbage");
    const { usedSize } = await this.devTools.send("Runtime.getHeapUsage");
    return usedSize;
  }

  private async readWork(): Promise<number> {
    const { metrics } = await this.devTools.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "TaskDuration")?.value ?? 0;
  }
}
