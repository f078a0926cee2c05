import { tapGuardTime } from "../motion/useIsTappable";

interface Tap {
  readonly area: object;
  readonly time: number;
  readonly x: number;
  readonly y: number;
}

/** The last taps that counted, wherever they were. */
class Taps {
  latest?: Tap;
  private former?: Tap;

  /** Keys and screen readers tap without a place. */
  add(area: object, time: number, { pageX: x = 0, pageY: y = 0 } = {}) {
    this.former = this.latest;
    this.latest = { area, time, x, y };
  }

  /**
   * For what moves money at one tap: the second of two quick ones was for what the first has taken away,
   * such as the row that opened this page, or the alert that lay here.
   */
  get isStray(): boolean {
    const { latest, former } = this;
    if (!latest || !former || latest.area === former.area || latest.x === 0) return false;
    const distance = Math.hypot(latest.x - former.x, latest.y - former.y);
    return latest.time - former.time < tapGuardTime && distance < 20;
  }
}

export const taps = new Taps();
