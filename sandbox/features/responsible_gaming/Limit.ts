/** Seconds until a raised limit applies, so that players can think it over. */
export const waitingTime = 86_400;

/**
 * One limit of a player: the current value, and a raised one that is still to apply. `undefined` is no
 * limit.
 */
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

  /**
   * A lower value applies at once, a higher one or none only after `waitingTime`. Returns the time from
   * which it applies.
   */
  set(value?: number): number {
    const now = this.now();
    const before = this.value;
    // The app sends all limits together. An unchanged one must not cancel a raise that is still to
    // apply.
    if (value === before) return now;
    const isHigher = (value ?? Number.POSITIVE_INFINITY) > (before ?? Number.POSITIVE_INFINITY);
    if (isHigher) {
      // Repeating the same request doesn't restart the wait.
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
