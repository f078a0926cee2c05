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
  private former?: Tap;

  /** Taps by keyboard or screen reader have no position. */
  add(area: object, time: number, { pageX: x = 0, pageY: y = 0 } = {}) {
    this.former = this.latest;
    this.latest = { area, time, x, y };
  }

  /**
   * Check it before moving money at a single tap. True if the tap was the second of a quick double tap,
   * and the first one has removed its target, such as a row that opened this page, or an alert.
   */
  get isGhostTap(): boolean {
    const { latest, former } = this;
    if (!latest || !former || latest.area === former.area || latest.x === 0) return false;
    const distance = Math.hypot(latest.x - former.x, latest.y - former.y);
    return latest.time - former.time < tapGuardTime && distance < 20;
  }
}

export const taps = new Taps();
