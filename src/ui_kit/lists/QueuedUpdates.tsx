import { type ReactNode, useEffect, useState } from "react";
import { BatchedUpdates } from "@/core/state/BatchedUpdates";
import type { Disposer } from "@/core/state/Disposer";
import { renderQueue } from "@/core/state/RenderQueue";
import { UpdateGateProvider, useUpdateGate } from "@/core/state/UpdateGate";
import { after } from "@/core/time/timers";

class QueuedBatch extends BatchedUpdates {
  private isQueued = false;
  private endTurn: Disposer | undefined;
  private stopPause: Disposer | undefined;

  stop() {
    this.isQueued = false;
    this.stopPause?.();
    this.endTurn?.();
  }

  protected override deliverSoon() {
    if (this.isQueued) return;
    this.isQueued = true;
    const draw = () => {
      this.deliver();
      // By then it's drawn.
      this.stopPause = after(0, () => this.goOn());
    };
    this.endTurn = renderQueue.enqueue(draw, true);
  }

  private goOn() {
    this.stop();
    if (this.hasUpdates) this.deliverSoon();
  }
}

/**
 * Sections of a page within get their news one after the other: the answers of a start come all at
 * once, and a finger would wait until everything is drawn.
 */
export function QueuedUpdates({ children }: { readonly children: ReactNode }) {
  const outer = useUpdateGate();
  const [updates] = useState(() => new QueuedBatch(outer));
  useEffect(() => () => updates.stop(), [updates]);
  return <UpdateGateProvider value={updates}>{children}</UpdateGateProvider>;
}
