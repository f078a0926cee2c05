import { type ReactNode, useEffect, useState } from "react";
import { BatchedUpdates } from "@/core/state/BatchedUpdates";
import type { Disposer } from "@/core/state/Disposer";
import { type UpdateGate, UpdateGateProvider, useUpdateGate } from "@/core/state/UpdateGate";
import { after } from "@/core/time/timers";

/** Nobody reads faster than ten numbers a second. */
const pause = 100;

const never = () => false;

/** Hands news on when the next frame is about to be drawn. */
class FrameBatch extends BatchedUpdates {
  private frame: number | undefined;
  private stopWaiting: Disposer | undefined;
  private lastTime = Number.NEGATIVE_INFINITY;

  constructor(
    outer: UpdateGate | undefined,
    private readonly canWait: () => boolean,
  ) {
    super(outer);
  }

  stop() {
    this.stopWaiting?.();
    this.stopWaiting = undefined;
    if (this.frame !== undefined) cancelAnimationFrame(this.frame);
    this.frame = undefined;
  }

  protected override deliverSoon() {
    const wait = this.canWait() ? this.lastTime + pause - performance.now() : 0;
    if (wait > 0) this.stopWaiting ??= after(wait, () => this.askForFrame());
    else this.askForFrame();
  }

  private askForFrame() {
    this.frame ??= requestAnimationFrame(() => {
      this.stop();
      this.lastTime = performance.now();
      this.deliver();
    });
  }
}

interface Props {
  /** Whether the news of this moment can: then they come ten times a second. */
  readonly canWait?: () => boolean;
  readonly children: ReactNode;
}

/**
 * Views within are drawn anew once a frame, however many prices have moved: so a slow phone keeps up,
 * and what a bet costs always fits the prices beside it. A field in here shows at once what is typed.
 */
export function OncePerFrame({ canWait = never, children }: Props) {
  const outer = useUpdateGate();
  const [updates] = useState(() => new FrameBatch(outer, canWait));
  useEffect(() => () => updates.stop(), [updates]);
  return <UpdateGateProvider value={updates}>{children}</UpdateGateProvider>;
}
