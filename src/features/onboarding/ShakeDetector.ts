import type { Acceleration } from "@/core/platform/watchAcceleration";

/** In g. A phone that lies still has 1. */
const threshold = 1.2;

/** In ms: the shortest and the longest time between two movements of one shake. */
const [min, max] = [500, 3000];

/** Detects a shake: two movements in a row. A phone that is only put down makes one. */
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
