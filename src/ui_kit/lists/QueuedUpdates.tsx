import { type ReactNode, useEffect, useState } from "react";
import { BatchedUpdates } from "@/core/state/BatchedUpdates";
import type { Disposer } from "@/core/state/Disposer";
import { renderQueue } from "@/core/state/RenderQueue";
import { UpdateGateProvider, useUpdateGate } from "@/core/state/UpdateGate";
import { after } from "@/core/time/timers";

class QueuedBatch extends BatchedUpdates {
  private isQueued = false;
  private dequeue: Disposer | undefined;
  private stopPause: Disposer | undefined;

  stop() {
    this.isQueued = false;
    this.stopPause?.();
    this.dequeue?.();
  }

  protected override deliverSoon() {
    if (this.isQueued) return;
    this.isQueued = true;
    const render = () => {
      this.deliver();
      // Continues once the section has rendered.
      this.stopPause = after(0, () => this.goOn());
    };
    this.dequeue = renderQueue.enqueue(render, true);
  }

  private goOn() {
    this.stop();
    if (this.hasUpdates) this.deliverSoon();
  }
}

/**
 * Wrap each section of a page in one: they then re-render one at a time. At start-up all answers arrive
 * together, and one big render would block touches.
 */
export function QueuedUpdates({ children }: { readonly children: ReactNode }) {
  const outer = useUpdateGate();
  const [updates] = useState(() => new QueuedBatch(outer));
  useEffect(() => () => updates.stop(), [updates]);
  return <UpdateGateProvider value={updates}>{children}</UpdateGateProvider>;
}
