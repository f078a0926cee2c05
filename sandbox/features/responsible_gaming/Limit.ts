/** Seconds until a higher limit counts: players shall sleep on it. */
export const waitingTime = 86_400;

/** One limit of a player: what counts now, and what will. None at all is no limit. */
export class Limit {
  private counting?: number;
  private next?: { readonly value?: number; readonly from: number };

  constructor(private readonly now: () => number) {}

  get value(): number | undefined {
    if (this.next && this.next.from <= this.now()) {
      this.counting = this.next.value;
      this.next = undefined;
    }
    return this.counting;
  }

  /** A lower one counts at once, a higher one, or none, after a day. Returns since when. */
  set(value?: number): number {
    const now = this.now();
    const before = this.value;
    // Limits are sent together: one that stays as it is leaves alone what waits.
    if (value === before) return now;
    const isHigher = (value ?? Number.POSITIVE_INFINITY) > (before ?? Number.POSITIVE_INFINITY);
    if (isHigher) {
      // Who asks for the same once more needn't wait anew.
      const isKnown = this.next !== undefined && this.next.value === value;
      if (!isKnown) this.next = { value, from: now + waitingTime };
      return this.next?.from ?? now;
    }
    this.counting = value;
    this.next = undefined;
    return now;
  }

  raise(value: number) {
    this.counting = value;
    this.next = undefined;
  }
}
