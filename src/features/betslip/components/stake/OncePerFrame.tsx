import { type ReactNode, useEffect, useState } from "react";
import { BatchedUpdates } from "@/core/state/BatchedUpdates";
import type { Disposer } from "@/core/state/Disposer";
import { type UpdateGate, UpdateGateProvider, useUpdateGate } from "@/core/state/UpdateGate";
import { after } from "@/core/time/timers";

/** In ms: throttles updates to ten a second, since players can't read numbers that change faster. */
const pause = 100;

const never = () => false;

/** Batches updates until the next animation frame. */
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
  /** Whether the current updates can be throttled to ten a second. */
  readonly canWait?: () => boolean;
  readonly children: ReactNode;
}

/**
 * Components in here re-render at most once per frame, however many prices change. This keeps slow
 * phones responsive, and prices and sums always match. Input fields still show at once what is typed.
 */
export function OncePerFrame({ canWait = never, children }: Props) {
  const outer = useUpdateGate();
  const [updates] = useState(() => new FrameBatch(outer, canWait));
  useEffect(() => () => updates.stop(), [updates]);
  return <UpdateGateProvider value={updates}>{children}</UpdateGateProvider>;
}
