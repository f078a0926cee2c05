import { tapGuardTime } from "../motion/useIsTappable";

interface Tap {
  readonly area: object;
  readonly time: number;
  readonly x: number;
  readonly y: number;
}

/** The last two taps that counted, anywhere in the app. */
class Taps {
  latest?: Tap;
  /** When games or markets last moved by themselves on the screen. */
  movedAt = Number.NEGATIVE_INFINITY;
  /** True while a tap or swipe is carried out, until what it changes has rendered. */
  private isActing = false;
  private former?: Tap;

  /** Taps by keyboard or screen reader have no position. */
  add(area: object, time: number, { pageX: x = 0, pageY: y = 0 } = {}) {
    this.former = this.latest;
    this.latest = { area, time, x, y };
  }

  /** Carries out a tap or swipe. What it moves, as on a tab or a header, hasn't moved by itself. */
  act(onTap: () => void) {
    this.isActing = true;
    try {
      onTap();
    } finally {
      // React renders what a tap changes in a microtask of its own, which was queued before this one.
      queueMicrotask(() => {
        this.isActing = false;
      });
    }
  }

  /** Call it when something has moved under the finger that the player may be about to tap. */
  noteMove() {
    if (!this.isActing) this.movedAt = performance.now();
  }

  /**
   * Whether the last tap was probably the second half of a double tap, meant for what was there before:
   * the first half has opened this page or closed an alert. Check it before a single tap moves money.
   */
  get isGhostTap(): boolean {
    const { latest, former } = this;
    if (!latest || !former || latest.area === former.area || latest.x === 0) return false;
    const distance = Math.hypot(latest.x - former.x, latest.y - former.y);
    return latest.time - former.time < tapGuardTime && distance < 20;
  }
}

export const taps = new Taps();
