import { after } from "@/core/time/timers";
import type { Disposer } from "./Disposer";

type Turn = () => void;

/** Timeout in ms: a part that hasn't rendered by then no longer holds up the others. */
const longestTurn = 1000;

/**
 * Renders the parts of a page one after the other. One big render would block touches, so only what is
 * visible comes at once: the rest follows part by part, in the order in which it was queued.
 */
export class RenderQueue {
  /** Parts that are visible, and those that aren't yet. */
  private readonly urgent = new Set<Turn>();
  private readonly others = new Set<Turn>();
  private current: Turn | undefined;
  /**
   * Set until the next microtask: urgent parts nested in the one just rendered wait for a later task.
   */
  private hasJustDrawn = false;
  private stopCalling: Disposer | undefined;
  private stopHolding: Disposer | undefined;

  /**
   * Calls `draw` when its turn has come. Call the returned disposer once the part has rendered, or isn't
   * needed: the next one follows. Urgent parts go first, and at once if nothing else is rendering.
   */
  enqueue(draw: Turn, isUrgent = false): Disposer {
    const turn = () => draw();
    const group = isUrgent ? this.urgent : this.others;
    group.add(turn);
    const isFree = !this.current && !this.stopCalling && !this.hasJustDrawn;
    if (isUrgent && isFree) this.callNext();
    else this.callSoon();
    return () => {
      group.delete(turn);
      if (this.current === turn) this.endTurn();
      else this.callSoon();
    };
  }

  private endTurn() {
    this.stopHolding?.();
    this.stopHolding = undefined;
    this.current = undefined;
    this.hasJustDrawn = true;
    queueMicrotask(() => {
      this.hasJustDrawn = false;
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
    this.stopHolding = after(longestTurn, () => this.endTurn());
    next();
  }
}

/** One for the whole app, since all views render on one thread. */
export const renderQueue = new RenderQueue();
