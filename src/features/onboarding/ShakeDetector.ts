import type { Acceleration } from "@/core/platform/watchAcceleration";

/** In g. A phone that lies still has 1. */
const threshold = 1.2;

/** Milliseconds from one movement that counts to the next, and after which they no longer belong together. */
const [min, max] = [500, 3000];

/** Tells a shake from a phone that was only put down: it moves twice. */
export class ShakeDetector {
  private count = 0;
  private last = Date.now();

  constructor(private readonly onShake: () => void) {}

  readonly read = ({ x, y, z }: Acceleration) => {
    if (Math.hypot(x, y, z) <= threshold) return;
    const now = Date.now();
    if (now < this.last + min) return;
    if (now > this.last + max) this.count = 0;
    this.last = now;
    this.count += 1;
    if (this.count >= 2) this.onShake();
  };
}
