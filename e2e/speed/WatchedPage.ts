import type { CDPSession, Page } from "playwright-core";
import { slowDown } from "./SpeedTools";
import { TaskTrace } from "./TaskTrace";

/** A page on a slow processor, and what it has to do while it's scrolled. */
export class WatchedPage {
  /** For each time that it was watched, how long the page's main thread was at work. */
  readonly work: number[] = [];
  /** What kept the page busy for more than 50 ms meanwhile. */
  private readonly longTasks: number[] = [];

  private constructor(
    readonly page: Page,
    private readonly devTools: CDPSession,
  ) {}

  static async open(page: Page): Promise<WatchedPage> {
    // A phone has no pointer that everything scrolls through.
    await page.mouse.move(-1, -1);
    const devTools = await slowDown(page);
    // Time in which others had the processor doesn't count.
    await devTools.send("Performance.setTimeDomain", { timeDomain: "threadTicks" });
    await devTools.send("Performance.enable");
    return new WatchedPage(page, devTools);
  }

  /** So many points down, or up again with a number below zero; the speed is that of a second. */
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

  /** What is left of the page's memory when all waste is gone. */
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
