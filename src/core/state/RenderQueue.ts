import { after } from "@/core/time/timers";
import type { Disposer } from "./Disposer";

type Turn = () => void;

/** What isn't drawn by then, for whatever reason, no longer keeps the others waiting. */
const longestTurn = 1000;

/**
 * Whose turn it is to be drawn. A page that draws all it has in one go answers no finger meanwhile, so
 * only what is in sight comes at once: the rest follows part by part, in the order in which it asked.
 */
export class RenderQueue {
  /** What is in sight already, and what is still to come. */
  private readonly urgent = new Set<Turn>();
  private readonly others = new Set<Turn>();
  private current: Turn | undefined;
  /** What a turn brings with it isn't drawn in the same go, however urgent. */
  private hasJustDrawn = false;
  private stopCalling: Disposer | undefined;
  private stopHolding: Disposer | undefined;

  /**
   * Calls `draw` when its turn has come, which lasts until the returned end. What is urgent goes first,
   * and at once if nobody else draws.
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

/** For the whole app: all its views are drawn on one thread. */
export const renderQueue = new RenderQueue();
