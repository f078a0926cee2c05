import { after } from "@/core/time/timers";
import type { Disposer } from "./Disposer";

type RenderTask = () => void;

/** Timeout in ms: a part that hasn't rendered by then no longer holds up the others. */
const taskTimeout = 1000;

/**
 * Renders the parts of a page one after the other. One big render would block touches, so only what is
 * visible comes at once: the rest follows part by part, in the order in which it was queued.
 */
export class RenderQueue {
  /** Parts that are visible, and those that aren't yet. */
  private readonly urgent = new Set<RenderTask>();
  private readonly others = new Set<RenderTask>();
  private current: RenderTask | undefined;
  /**
   * Set until the next microtask: urgent parts nested in the one just rendered wait for a later task.
   */
  private hasJustRendered = false;
  private stopCalling: Disposer | undefined;
  private stopHolding: Disposer | undefined;

  /**
   * Calls `render` when its turn has come. Call the returned disposer once the part has rendered, or isn't
   * needed: the next one follows. Urgent parts go first, and at once if nothing else is rendering.
   */
  enqueue(render: RenderTask, isUrgent = false): Disposer {
    const task = () => render();
    const group = isUrgent ? this.urgent : this.others;
    group.add(task);
    const isFree = !this.current && !this.stopCalling && !this.hasJustRendered;
    if (isUrgent && isFree) this.callNext();
    else this.callSoon();
    return () => {
      group.delete(task);
      if (this.current === task) this.endTask();
      else this.callSoon();
    };
  }

  private endTask() {
    this.stopHolding?.();
    this.stopHolding = undefined;
    this.current = undefined;
    this.hasJustRendered = true;
    queueMicrotask(() => {
      this.hasJustRendered = false;
    });
    this.callSoon();
  }

  private callSoon() {
    const isWanted = !this.current && this.urgent.size + this.others.size > 0;
    if (isWanted) {
      this.stopCalling ??= after(0, () => this.callNext());
    } else {
      this.stopCalling?.();
      this.stopCalling = undefined;
    }
  }

  private callNext() {
    this.stopCalling = undefined;
    const [next] = this.urgent.size > 0 ? this.urgent : this.others;
    if (!next) return;
    this.urgent.delete(next);
    this.others.delete(next);
    this.current = next;
    this.stopHolding = after(taskTimeout, () => this.endTask());
    next();
  }
}

/** One for the whole app, since all views render on one thread. */
export const renderQueue = new RenderQueue();
